using Tavi.Framework;

namespace Tavi.Adventure;

/// <summary>Runs the scripts of the story: each goes on once a frame, in the order in which they came.</summary>
public sealed class ScriptManager : SingletonComponent<ScriptManager>
{
    readonly List<ScriptObject> scripts = [];

    /// <summary>Forgets every script.</summary>
    public void Initialize() => RemoveAllScript();

    /// <summary>Runs a script whose function then goes on from frame to frame. One that fails is dead from the beginning.</summary>
    public ScriptObject DoScript(TextAsset script, bool bIsAutoDelete) =>
        DoScript(new ScriptObject { AutoDelete = bIsAutoDelete, Name = Path.GetFileName(script.Name) }, script);

    /// <summary>Goes on in the same interpreter with another script.</summary>
    public ScriptObject DoScript(ScriptObject scriptObject, TextAsset script)
    {
        if (scriptObject.DoScript(script.Bytes))
            AddScript(scriptObject);
        return scriptObject;
    }

    /// <summary>Runs a script that only defines functions. Its owner calls them, and removes it.</summary>
    public ScriptObject DoStream(TextAsset script, bool bIsAutoDelete) =>
        DoStream(new ScriptObject { AutoDelete = bIsAutoDelete, Name = Path.GetFileName(script.Name) }, script);

    /// <inheritdoc cref="DoScript(ScriptObject, TextAsset)"/>
    public ScriptObject DoStream(ScriptObject scriptObject, TextAsset script)
    {
        if (scriptObject.DoStream(script.Bytes))
            AddScript(scriptObject);
        return scriptObject;
    }

    public void AddScript(ScriptObject script)
    {
        if (!scripts.Contains(script))
            scripts.Add(script);
    }

    /// <summary>Nobody calls it any more.</summary>
    public void RemoveScript(ScriptObject script)
    {
        scripts.Remove(script);
        script.Dispose();
    }

    public void RemoveAllScript()
    {
        foreach (var script in scripts.ToArray())
            RemoveScript(script);
    }

    public bool IsActiveScript() => scripts.Count > 0;

    public bool IsActiveScript(ScriptObject script) => scripts.Contains(script);

    protected override void OnFrame()
    {
        // One that joins meanwhile goes on in the same frame.
        for (var i = 0; i < scripts.Count; i++)
            scripts[i].Run();
        for (var i = scripts.Count - 1; i >= 0; i--)
            if (scripts[i] is { AutoDelete: true, ThreadState: ScriptThreadState.Dead })
                RemoveScript(scripts[i]);
    }
}
