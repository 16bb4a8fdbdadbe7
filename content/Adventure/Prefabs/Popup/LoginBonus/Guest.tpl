// Two people, of whom one is there.
Animator Asset=Adventure/Prefabs/Popup/LoginBonus/Guest
/First
/Second
