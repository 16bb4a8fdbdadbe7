using Tavi.Framework;
using Tavi.Presentation;

namespace Tavi.Adventure;

/// <summary>Films within a scene.</summary>
public sealed class VideoCommands(LuaEventController bridge) : ILeavesTraces
{
    VideoPlayer? player;

    [Command]
    public void LoadVideo(string stVideoID)
    {
        player ??= VideoPlayer.Instantiate();
        player?.Initialize("BuildIn/Video/Films/" + stVideoID, LoadCategory.ADVENTURE);
    }

    [Command] public bool IsLoadedVideo() => player is { IsInitialized: true };

    [Command]
    public void PlayVideo()
    {
        if (!IsLoadedVideo())
            return;
        bridge.Hub.AdventureScene?.AdventureBackground?.Object.SetActive(false);
        player!.Play();
    }

    [Command] public bool IsVideoEnd() => player is { IsInitialized: true, IsEnd: true };

    public void ClearScene()
    {
        if (player is null)
            return;
        player.OrNull()?.Object.Destroy();
        player = null;
        bridge.Hub.AdventureScene?.AdventureBackground?.Object.SetActive(true);
    }
}
