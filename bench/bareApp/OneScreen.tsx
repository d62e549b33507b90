import { useState } from 'react';
import { Button, Text, TextInput, View } from 'react-native';

/** The smallest possible app. The start of the whole app is compared with its start. */
export const OneScreen = () => {
  const [name, setName] = useState('');

  return (
    <View>
      <Text>Log in</Text>
      <TextInput accessibilityLabel="Name" value={name} onChangeText={setName} />
      <Button title="Log in" onPress={() => {}} />
    </View>
  );
};
