using Tavi.Framework;
using Tavi.Presentation;

namespace Tavi.Adventure;

/// <summary>Films within a scene. One takes the place of all that is seen there, until it has ended.</summary>
public sealed class VideoCommands(LuaEventController bridge) : ILeavesTraces
{
    VideoPlayer? player;

    [Command]
    public void LoadVideo(string stVideoID)
    {
        player ??= VideoPlayer.Instantiate();
        // It takes no touches before it is seen.
        player?.Object.SetActive(false);
        player?.Initialize("BuildIn/Video/Films/" + stVideoID, LoadCategory.ADVENTURE);
    }

    [Command] public bool IsLoadedVideo() => player is { IsInitialized: true };

    [Command]
    public void PlayVideo()
    {
        if (!IsLoadedVideo())
            return;
        SetShown(true);
        player!.Ended = () => SetShown(false);
        // Nothing is waited for meanwhile, so it can be skipped at once.
        player.Progress = 1;
        player.Play();
        // One that could not be had has ended before it began.
        if (player.IsEnd)
            SetShown(false);
    }

    void SetShown(bool isShown)
    {
        player.OrNull()?.Object.SetActive(isShown);
        bridge.Hub.AdventureScene?.AdventureBackground?.Object.SetActive(!isShown);
    }

    [Command] public bool IsVideoEnd() => player is { IsInitialized: true, IsEnd: true };

    public void ClearScene()
    {
        if (player is null)
            return;
        SetShown(false);
        player.OrNull()?.Object.Destroy();
        player = null;
    }
}
