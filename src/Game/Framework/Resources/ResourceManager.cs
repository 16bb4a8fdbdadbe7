namespace Tavi.Framework;

/// <summary>
/// The one place through which the game loads its content: an entry for each path, counted by its users and given back by path or by
/// category. A path may carry an extension and any mix of letters; both are ignored.
/// </summary>
public sealed class ResourceManager : Singleton<ResourceManager>
{
    ResourceManagerObject driver = null!;

    protected override void OnMade() => driver = MakeDriver<ResourceManagerObject>("ResourceManagerObject");

    /// <summary>Begins to load from the packs. False when none of them has the path.</summary>
    public bool LoadResourceRequest(string filePath, LoadCategory category, LoadType loadType = LoadType.DEFAULT) =>
        driver.Request<object>(filePath, category, loadType, isAssetBundle: true, null);

    /// <summary>The same; the listener is told at once when the resource is there, and gets none when it could not be loaded.</summary>
    public bool LoadResourceRequest<T>(string filePath, LoadCategory category, LoadType loadType, Action<T?>? onLoaded) where T : class =>
        driver.Request(filePath, category, loadType, isAssetBundle: true, onLoaded);

    /// <summary>Begins to load what came with the program.</summary>
    public bool DirectLoadResourceRequest(string filePath, LoadCategory category, LoadType loadType = LoadType.DEFAULT) =>
        driver.Request<object>(filePath, category, loadType, isAssetBundle: false, null);

    public bool DirectLoadResourceRequest<T>(
        string filePath, LoadCategory category, LoadType loadType, Action<T?>? onLoaded) where T : class =>
        driver.Request(filePath, category, loadType, isAssetBundle: false, onLoaded);

    /// <summary>
    /// Begins to load several from the packs; the listener is told once when all have ended, in whichever way. False when no pack has one
    /// of them; the others come all the same.
    /// </summary>
    public bool LoadResourceRequests(LoadProperty[] loadProperty, Action? onLoaded) => driver.RequestAll(loadProperty, onLoaded);

    /// <summary>Loads at once.</summary>
    public bool DirectLoadResource<T>(string filePath, out T? outAsset, LoadCategory category,
        LoadType loadType = LoadType.DEFAULT, bool isAssetBundle = false) where T : class =>
        driver.LoadNow(filePath, out outAsset, category, loadType, isAssetBundle);

    /// <summary>What is loaded already, without counting a reference.</summary>
    public T? GetResource<T>(string filePath) where T : class => driver.Find(filePath)?.Asset as T;

    public bool GetResource<T>(string filePath, out T? outAsset) where T : class
    {
        var data = driver.Find(filePath);
        outAsset = data?.Asset as T;
        return data?.Asset is not null;
    }

    public bool IsResourceLoading(string filePath) => driver.Find(filePath)?.LoadStatus == LoadStatus.LOADING;

    public bool IsResourceLoaded(string filePath) => driver.Find(filePath)?.LoadStatus == LoadStatus.SUCCESS;

    /// <summary>Whether loading has ended, be it without a result.</summary>
    public bool IsResourceFinished(string filePath) => driver.Find(filePath) is not { IsFinished: false };

    public bool IsResourcesLoaded(LoadProperty[] loadProperty) =>
        Array.TrueForAll(loadProperty, property => IsResourceLoaded(property.filePath));

    /// <summary>Gives back one reference. With a category it goes only when no other category still needs it.</summary>
    public void UnLoadResource(string filePath, LoadCategory category = LoadCategory.UNKNOWN) => driver.Release(filePath, category);

    /// <summary>Gives back everything that only this category needs, whoever holds it.</summary>
    public void UnLoadResource(LoadCategory loadCategory) => driver.ReleaseAll(loadCategory);

    public bool AddCategory(string filePath, LoadCategory category) => driver.ChangeCategory(filePath, old => old | category);

    public bool RemoveCategory(string filePath, LoadCategory category) => driver.ChangeCategory(filePath, old => old & ~category);
}
