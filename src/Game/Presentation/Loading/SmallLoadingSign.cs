namespace Tavi.Presentation;

/// <summary>What is seen of a small wait: for something to load, or for a server.</summary>
[Template("BuildIn/Loading/LoadingSmall")]
public sealed class SmallLoadingSign : Component
{
    [Part("Image_Font_Loading")] readonly SceneObject loading = null!;
    [Part("Image_Font_Connecting")] readonly SceneObject connecting = null!;

    public bool IsConnecting
    {
        set
        {
            loading.SetActive(!value);
            connecting.SetActive(value);
        }
    }
}
