namespace Tavi.Framework;

/// <summary>Leads back to the title.</summary>
public sealed class GameManager : SingletonComponent<GameManager>
{
    public static void ReturnToTitle() => GameSceneManager.Instance.ChangeScene(GameSceneType.TITLE);
}
