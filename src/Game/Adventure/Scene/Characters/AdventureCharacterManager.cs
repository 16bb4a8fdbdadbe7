/*
 * Keeps the people of a scenario under their names, from loading to unloading. RequestLoad only
 * collects requests; LoadStart then runs one routine that loads the resources, copies the drawings
 * under their people and lets each person take them over. After that, callers address people by
 * name, and the call goes on to the CharacterController found there. Changes that can affect who
 * covers whom set a flag, and the next frame works out the order once for everybody. OnScenarioEnd
 * stops the load, destroys the people and unloads each path that was asked for.
 */
using System.Numerics;
using Tavi.Framework;
using Tavi.Presentation;

namespace Tavi.Adventure;

/// <summary>
/// Loads people and their drawings and passes on what they are told, by their ids. Whoever is told something without being there does
/// nothing.
/// </summary>
public class AdventureCharacterManager : Component
{
    const string LOADING_NAME = "AdventureCharacterManagerCharaLoading";

    readonly record struct Request(string Pattern, string PatternPath, string Character, string CharacterPath);

    readonly Dictionary<string, CharacterController> characters = [];
    readonly List<Request> requests = [];
    /// <summary>
    /// Paths asked for since the last OnScenarioEnd, each held once, so that requests and unloads
    /// match one to one.
    /// </summary>
    readonly HashSet<string> loadedPaths = [];
    Routine? load;
    float speed = 1;
    bool isSorting;

    public IReadOnlyDictionary<string, CharacterController> DicCharacter => characters;

    protected Dictionary<string, CharacterController>.ValueCollection People => characters.Values;

    // ---- loading

    /// <param name="stFilePath">"Character/CHR0001/CD0001/…"; who is drawn lies at "Character/CHR0001CD0001".</param>
    /// <param name="stSetName">Name of the drawing.</param>
    /// <param name="stParentName">Who is drawn.</param>
    public void RequestLoad(string stFilePath, string stSetName, string stParentName)
    {
        if (characters.GetValueOrDefault(stParentName)?.Transform.Find(stSetName) is not null)
            return;
        // A path of any other form leaves this empty, and Ask then requests the drawing alone.
        var costume = stFilePath.Split('/') is ["Character", var who, var dress, ..] ? $"Character/{who}{dress}" : "";
        requests.Add(new Request(stSetName, stFilePath, stParentName, costume));
    }

    public void LoadStart(Action? loadDoneAction = null)
    {
        // One load runs at a time; requests added while it runs are picked up by its own loop.
        if (IsLoaded())
            load = RoutineManager.Instance.StartIE(LoadTemplates(loadDoneAction));
    }

    /// <summary>
    /// Also true before the first load.
    /// </summary>
    public bool IsLoaded() => load is not { IsRunning: true };

    IEnumerator<Wait> LoadTemplates(Action? done)
    {
        if (requests.Count == 0)
            yield break;
        LoadingGimmick.Instance.StartSmallLoading(LOADING_NAME);
        try
        {
            // More may be asked for meanwhile.
            for (var asked = 0; asked < requests.Count || !requests.TrueForAll(IsFinished);)
            {
                // The list can grow during the wait below, so an index marks how far it has been
                // asked. If a third request comes while two are loading, asked is 2 and the count
                // 3, and the loop goes round again.
                for (; asked < requests.Count; asked++)
                    Ask(requests[asked]);
                yield return Wait.EndOfFrame;
            }
            // No wait lies between here and the clearing, so whatever is in the list has been
            // asked for and has finished.
            foreach (var request in requests)
                Place(request);
            // Only now are the new drawings children of their people; each person adds those they
            // don't know yet and hides them.
            foreach (var character in characters.Values)
                character.SearchInChildren();
        }
        finally
        {
            // Happens even if placing throws, or the loading display would stay and the same
            // requests would be placed again.
            requests.Clear();
            LoadingGimmick.Instance.EndSmallPerform(LOADING_NAME);
        }
        done?.Invoke();
    }

    void Ask(Request request)
    {
        // Several drawings of one person share the person's path, which Add lets through only the
        // first time.
        foreach (var path in (ReadOnlySpan<string>)[request.PatternPath, request.CharacterPath])
            if (path.Length > 0 && loadedPaths.Add(path))
                ResourceManager.Instance.LoadResourceRequest(path, LoadCategory.ADVENTURE);
    }

    static bool IsFinished(Request request) =>
        ResourceManager.Instance.IsResourceFinished(request.PatternPath)
            && ResourceManager.Instance.IsResourceFinished(request.CharacterPath);

    void Place(Request request)
    {
        if (ResourceManager.Instance.GetResource<SceneObject>(request.PatternPath) is not { } template)
        {
            // One missing drawing is left out, and the rest are still placed.
            Log.Error($"The drawing {request.PatternPath} could not be loaded");
            return;
        }
        if (!characters.TryGetValue(request.Character, out var character))
        {
            // Without a resource for the person, an empty object carries the drawings.
            var thing = ResourceManager.Instance.GetResource<SceneObject>(request.CharacterPath)?.Copy(Transform)
                ?? new SceneObject(request.Character, Transform);
            AddCharacter(thing, thing.Name = request.Character);
            character = characters[request.Character];
        }
        var pattern = template.Copy(character.Transform);
        // ChangePattern and the check in RequestLoad look the drawing up by this name.
        pattern.Name = request.Pattern;
        if (pattern.Get<CharacterPatternController>() is null)
            pattern.Add<CharacterPatternController>();
    }

    public void AddCharacter(SceneObject setData, string stSetName)
    {
        if (characters.ContainsKey(stSetName))
            return;
        var character = setData.Get<CharacterController>() ?? setData.Add<CharacterController>();
        // Whoever comes after SetSpeed still walks at the speed set there.
        character.SplitSpeed = speed;
        characters.Add(stSetName, character);
        isSorting = true;
    }

    // ---- what people are told

    public void ChangePattern(string stObjectName, string stSetName) => Find(stSetName)?.ChangePattern(stObjectName);

    public bool RequestMoveCharacter(string stCharaName, Vector2 vecMovePos, float fMoveTime)
    {
        if (Find(stCharaName) is not { } character)
            return false;
        character.MovePosition(vecMovePos, fMoveTime);
        // Destination already gives the goal while the walk runs, so the order fits the end of the
        // walk from its start.
        return isSorting = true;
    }

    public void SetReverse(string stCharaName, bool bIsReverse) => Find(stCharaName)?.SetReverse(bIsReverse);

    public void SetAlpha(string stCharaName, float fSetAlpha, float fTime) => Find(stCharaName)?.SetAlpha(fSetAlpha, fTime);

    public void SetColor(string stCharaName, Color setColor, float fTime) => Find(stCharaName)?.SetColor(setColor, fTime);

    public void CharacterSetActive(string stCharaName, bool setActive) => Find(stCharaName)?.Object.SetActive(setActive);

    public bool SetFrontDrawing(string stCharaName, bool bIsDo)
    {
        if (Find(stCharaName) is not { } character)
            return false;
        character.IsFrontDrawing = bIsDo;
        return isSorting = true;
    }

    /// <summary>How many times as fast everybody walks.</summary>
    public void SetSpeed(float fSetSpeed)
    {
        speed = fSetSpeed;
        foreach (var character in characters.Values)
            character.SplitSpeed = speed;
    }

    public bool IsAction(string stCharaName) => Find(stCharaName)?.CheckIsAction() == true;

    public bool IsActionAllCharacter()
    {
        foreach (var character in characters.Values)
            if (character.CheckIsAction())
                return true;
        return false;
    }

    /// <summary>
    /// True for somebody who isn't there, so that nobody waits for a fade that cannot end.
    /// </summary>
    public bool IsFadeAlphaDone(string stCharaName) => Find(stCharaName)?.IsFadeAlphaDone() != false;

    public void ForceActionDone()
    {
        foreach (var character in characters.Values)
            character.ForceActionDone();
    }

    CharacterController? Find(string name) => characters.GetValueOrDefault(name).OrNull();

    // ---- the order in which they stand

    /// <summary>Somebody speaks, and the others stand back; nobody for a voice from elsewhere.</summary>
    public void SetSpeaker(string stCharaName)
    {
        foreach (var (name, character) in characters)
            character.IsListening = name != stCharaName;
        isSorting = true;
    }

    /// <summary>Whoever stands further out is nearer to the player, and nobody covers whoever speaks.</summary>
    protected override void OnFrame()
    {
        if (!isSorting)
            return;
        isSorting = false;
        var rank = 1;
        // False sorts before true, so listeners get the low ranks and the speaker the highest.
        // With listeners at 1 and -3 and the speaker at 0, the ranks are 1, 2 and 3; somebody
        // drawn in front gets the count plus one, above every rank.
        foreach (var character in characters.Values.OrderBy(
            static character => (!character.IsListening, MathF.Abs(character.Destination.X))))
            character.SetSortingOrder(character.IsFrontDrawing ? characters.Count + 1 : rank++);
    }

    // ---- the end

    /// <summary>Everybody goes, and what was loaded for them.</summary>
    public void OnScenarioEnd()
    {
        // Comes first, or a load still running could place people after the clearing.
        load?.Stop();
        foreach (var character in characters.Values)
            character.OrNull()?.Object.Destroy();
        characters.Clear();
        foreach (var path in loadedPaths)
            ResourceManager.Instance.UnLoadResource(path);
        loadedPaths.Clear();
    }

    /// <summary>
    /// After an earlier OnScenarioEnd both collections are empty, and nothing is destroyed or
    /// unloaded twice.
    /// </summary>
    protected override void OnDestroyed() => OnScenarioEnd();
}
