namespace Tavi.Adventure;

/// <summary>What keeps the player from acting.</summary>
[Flags]
public enum NotUserActionType
{
    None = 0, ScreenFade = 1, DoScript = 2, ActivePopup = 4, LockRequestUI = 8, RequestScenairo = 16, LoadingLua = 32, StartPopup = 64
}
