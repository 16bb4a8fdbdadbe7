// The program begins here.
/SystemManager
  SystemManager
