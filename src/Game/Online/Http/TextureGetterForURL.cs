using Tavi.Framework;

namespace Tavi.Online;

/// <summary>Fetches pictures from anywhere, such as friends' portraits. Each call downloads its picture anew.</summary>
public static class TextureGetterForURL
{
    static readonly TimeSpan LongestTime = TimeSpan.FromSeconds(30);

    /// <param name="doneAction">Told once whether it worked; never after the fetch was stopped.</param>
    public static Routine? GetTextureForURL(string url, Action<bool, Texture?>? doneAction)
    {
        return RoutineManager.Instance.StartIE(Fetch());

        IEnumerator<Wait> Fetch()
        {
            using var request = new WebRequest("GET", url) { LongestTime = LongestTime }.Send();
            yield return Wait.For(request);
            Texture? texture = null;
            try
            {
                texture = request.HasFailed ? null : Texture.FromFile(url, request.Body.ToArray());
            }
            catch (InvalidDataException failure)
            {
                Log.Warning($"{url} is no picture", failure);
            }
            doneAction?.Invoke(texture is not null, texture);
        }
    }

    public static Routine? GetCreateSprite(string url, Action<bool, Sprite?>? doneAction) =>
        GetTextureForURL(url, (isSuccess, texture) => doneAction?.Invoke(isSuccess, texture is null ? null : Sprite.Of(texture)));

    /// <summary>Gives a fetch up. An ended one, or none, is no matter.</summary>
    public static void StopRoutine(Routine? fetch) => fetch?.Stop();
}
