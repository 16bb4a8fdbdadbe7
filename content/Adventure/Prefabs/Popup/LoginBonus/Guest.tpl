// Somebody as they wait, and as they are glad.
Animator Asset=Adventure/Prefabs/Popup/LoginBonus/Guest
/First
/Second
