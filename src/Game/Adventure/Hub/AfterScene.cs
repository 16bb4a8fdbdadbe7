namespace Tavi.Adventure;

/// <summary>Where the player goes on after a scene. It holds from the scene's beginning until the place has been entered again.</summary>
public enum AfterScene
{
    /// <summary>No scene: the place is entered from elsewhere.</summary>
    None,

    /// <summary>At the place, behind a curtain while that is set up. When another scene waits, it follows without one.</summary>
    Place,

    /// <summary>Where it began: it is a lesson.</summary>
    Here,

    /// <summary>In the next scene, or at the place, without a curtain in between.</summary>
    NextScene,

    /// <summary>In the notebook, where the scene was chosen to be read again. It costs and changes nothing.</summary>
    Notebook
}
