type Appointment = { at: number; action: () => void; timer?: ReturnType<typeof setTimeout> };

/** The clock of the simulated world. It runs by itself, and a test can move it forward. */
export const createClock = () => {
  let ahead = 0;
  const appointments = new Set<Appointment>();
  const now = () => Date.now() + ahead;

  const keep = (appointment: Appointment) => {
    appointments.delete(appointment);
    clearTimeout(appointment.timer);
    appointment.action();
  };

  const after = (ms: number, action: () => void) => {
    const appointment: Appointment = { at: now() + ms, action };
    appointment.timer = setTimeout(() => keep(appointment), ms);
    appointments.add(appointment);
    return () => {
      clearTimeout(appointment.timer);
      appointments.delete(appointment);
    };
  };

  return {
    now,
    /** The current time, or that of some days away, in the cloud's format */
    iso: (days = 0) => new Date(now() + days * 86_400_000).toISOString(),
    /** Calls a function later. Returns a function that cancels the call. */
    after,
    wait: (ms: number) => new Promise<void>((resolve) => void after(ms, resolve)),
    /** Moves the clock forward. Everything that falls due meanwhile happens at once, in order. */
    advance: (ms: number) => {
      ahead += ms;
      const due = [...appointments].filter(({ at }) => at <= now()).sort((one, other) => one.at - other.at);
      for (const appointment of due) keep(appointment);
      for (const appointment of appointments) {
        clearTimeout(appointment.timer);
        appointment.timer = setTimeout(() => keep(appointment), appointment.at - now());
      }
    },
    stop: () => {
      for (const { timer } of appointments) clearTimeout(timer);
      appointments.clear();
    },
  };
};

export type Clock = ReturnType<typeof createClock>;
