/*
 * Collects scene names through AddScene and, at each frame, walks the list in the order of adding
 * to start waiting scenes and follow running loads. A load that is still unfinished ends the walk,
 * so scenes behind it are neither started nor judged until a later frame. Callers ask
 * IsSceneLoaded for the outcome.
 */
using Tavi.Framework;

namespace Tavi.Toolkit;

/// <summary>Loads UI scenes beside the running one, in turn.</summary>
public sealed class UISceneLoader : SingletonComponent<UISceneLoader>
{
    public enum eLoadStatus
    {
        WAIT = 0, LOAD = 1, SUCCESS = 2, FAILURE = 3
    }

    sealed class UISceneLoad(string name)
    {
        public string SceneName { get; } = name;
        public eLoadStatus Status { get; set; }
        public SceneLoad? Operation { get; set; }
    }

    readonly List<UISceneLoad> scenes = new(16);

    public void AddScene(string sceneName)
    {
        // A name stays in the list after its load ends, so adding it again does not repeat the
        // load, even after a failure.
        if (!scenes.Exists(scene => scene.SceneName == sceneName))
            scenes.Add(new UISceneLoad(sceneName));
    }

    public bool IsSceneLoaded(string sceneName) =>
        scenes.Exists(scene => scene.SceneName == sceneName && scene.Status == eLoadStatus.SUCCESS);

    protected override void OnFrame()
    {
        foreach (var scene in scenes)
        {
            if (scene.Status == eLoadStatus.WAIT)
                (scene.Operation, scene.Status) = (ResourcesLoader.Instance.AddSceneAsync(scene.SceneName), eLoadStatus.LOAD);
            else if (scene.Status == eLoadStatus.LOAD)
            {
                // Failure is tested first, so that it wins over any progress made. SUCCESS comes
                // from 0.9 on, possibly before IsDone.
                if (scene.Operation is { HasFailed: true })
                    scene.Status = eLoadStatus.FAILURE;
                else if (scene.Operation is { IsDone: true } or { Progress: >= 0.9f })
                    scene.Status = eLoadStatus.SUCCESS;
                else
                    return;
            }
        }
    }
}
