/*
 * Two empty-looking screens inside a native stack, a navigation container and a Redux provider.
 * The first screen leads to the second by a press, and neither reads the store, so the cost lies
 * in the libraries themselves.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator, type NativeStackScreenProps } from '@react-navigation/native-stack';
import { configureStore } from '@reduxjs/toolkit';
import { useState } from 'react';
import { Pressable, Text, TextInput, View } from 'react-native';
import { Provider } from 'react-redux';

type Screens = { Welcome: undefined; Login: undefined };

const { Navigator, Screen } = createNativeStackNavigator<Screens>();
/**
 * The reducer ignores its input and returns a new empty object for every action, so the store is
 * set up without holding data.
 */
const store = configureStore({ reducer: () => ({}) });

const Welcome = ({ navigation }: NativeStackScreenProps<Screens, 'Welcome'>) => (
  <View>
    <Pressable role="button" onPress={() => navigation.navigate('Login')}>
      <Text>Log in</Text>
    </Pressable>
  </View>
);

const Login = () => {
  // The text stays in this screen's own state and doesn't reach the store.
  const [name, setName] = useState('');

  return (
    <View>
      <TextInput accessibilityLabel="Name" value={name} onChangeText={setName} />
    </View>
  );
};

/** An app with only navigation and a store, to measure how much of the start these take. */
export const TwoScreens = () => (
  <Provider store={store}>
    <NavigationContainer>
      <Navigator screenOptions={{ headerShown: false }}>
        <Screen name="Welcome" component={Welcome} />
        <Screen name="Login" component={Login} />
      </Navigator>
    </NavigationContainer>
  </Provider>
);
