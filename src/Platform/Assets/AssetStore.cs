using Murvel.Platform.Meshes;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Textures;
using Murvel.Shared.Checks;

namespace Murvel.Platform.Assets;

/// <summary>
/// Loads by address what the content holds or a recipe makes, once per address. A load that fails is logged and gives
/// nothing; it never throws.
/// </summary>
public sealed class AssetStore
{
    private readonly Stage _stage;
    private readonly AssetCache _loaded = new();
    private readonly AssetMaker _maker;
    private readonly HashSet<(Type, string)> _loading = [];
    private readonly HashSet<string> _reported = [];

    /// <summary>Templates that were loaded ahead, and that nobody has needed yet.</summary>
    private readonly HashSet<string> _expected = [];
    private readonly RecipeWorkshop _workshop = new();

    internal AssetStore(Stage stage, Content content)
    {
        _stage = stage;
        Content = content;
        Templates = new TemplateLibrary(stage, content);
        _maker = new AssetMaker(this, _workshop);
        Deliveries = new AssetDeliveries(stage.Log);
    }

    public Content Content { get; }

    internal TemplateLibrary Templates { get; }

    internal AssetDeliveries Deliveries { get; }

    /// <summary>Receives what is wrong in templates instead of the log.</summary>
    internal ProblemList? Problems { get; set; }

    /// <summary>Where the objects of templates are written, if someone wants to know.</summary>
    internal Dictionary<SceneObject, Place>? Places { get; set; }

    /// <summary>
    /// The asset, or null. All callers share one. A <see cref="SceneObject"/> is a template: make objects of it with
    /// <see cref="SceneObject.Copy(SceneObject?)"/>. A component class gives that component of the template's root object.
    /// </summary>
    public T? Load<T>(string address) where T : class => (T?)Load(typeof(T), address);

    /// <summary>The asset if it has been loaded.</summary>
    internal T? Find<T>(string address) where T : class => (T?)_loaded.Find(typeof(T), address);

    /// <summary>For callers that log a failure themselves.</summary>
    /// <param name="problem">What is wrong; null if there is an asset, or if the log tells it already.</param>
    public T? Load<T>(string address, out string? problem) where T : class => (T?)Load(typeof(T), address, out problem);

    internal object? Load(Type type, string address)
    {
        var asset = Load(type, address, out var problem);
        if (problem is not null)
            Report(problem);
        return asset;
    }

    private object? Load(Type type, string address, out string? problem)
    {
        problem = null;
        try
        {
            return Require(type, address);
        }
        catch (FormatException error)
        {
            problem = error is ReportedException ? null : error.Message;
            return null;
        }
    }

    /// <summary>Begins to build meshes, textures and sounds on other cores. Addresses that don't suit that are left out.</summary>
    /// <param name="painted">Pictures among them that will be shown at once.</param>
    public void Prepare(IEnumerable<string> addresses, IEnumerable<string>? painted = null) =>
        _workshop.Order(addresses, painted ?? [], this);

    /// <summary>What has been loaded so far that <see cref="Prepare"/> could have built.</summary>
    public IReadOnlyCollection<string> Preparable => _workshop.Used;

    /// <summary>Pictures among them that were shown.</summary>
    public IEnumerable<string> Painted => Preparable.Where(address => Find<Sprite>(address) is { Texture.Painter: null });

    /// <summary>The templates that were needed so far, the first ones first.</summary>
    public IEnumerable<string> LoadedTemplates =>
        _loaded.Keys.Where(key => key.Type == typeof(SceneObject) && !_expected.Contains(key.Address)).Select(static key => key.Address);

    /// <summary>Loads a template that will probably be needed soon. It doesn't matter if there is none.</summary>
    public void Expect(string template)
    {
        try
        {
            if (Find<SceneObject>(template) is not null)
                return;
            Require(typeof(SceneObject), template);
            _expected.Add(template);
        }
        catch (FormatException)
        {
            // Whoever does need it will tell.
        }
    }

    /// <summary>The addresses of all templates and scenes that have a file.</summary>
    public IEnumerable<string> TemplateAddresses => Templates.Addresses;

    /// <summary>The addresses of the settings in one folder of <c>content/settings</c>.</summary>
    public IEnumerable<string> SettingsIn(string folder) =>
        Content.FindFiles($"settings/{folder}", ".xml").Select(file => $"{folder}/{file.Address}");

    /// <summary>What is wrong with an address, whatever kind of asset it names; null if it can be loaded.</summary>
    public string? CheckAddress(string text)
    {
        try
        {
            if (Content.FindFile("settings", text, ".xml") is null && Require(text) is Sprite { Texture.Painter.Target: MeshPicture picture })
                _ = picture.Mesh;
            return null;
        }
        catch (FormatException error)
        {
            return error.Message;
        }
    }

    /// <summary>The addresses that so far were answered with a draft, for want of a file.</summary>
    public IReadOnlyCollection<string> Drafts => Templates.Drafts;

    /// <summary>A first template for a view class, made from its fields; null when there is no such class.</summary>
    public string? WriteDraft(string view) => Templates.WriteDraft(view);

    public AssetHandle<T> LoadAsync<T>(string address) where T : class => new(this, address, Load<T>(address));

    /// <summary>
    /// Makes an object of a template at its own place below the parent. Releasing the handle destroys the object.
    /// </summary>
    public AssetHandle<SceneObject> CopyAsync(string address, SceneObject? parent = null)
    {
        var copy = Load<SceneObject>(address)?.Copy(parent);
        return new AssetHandle<SceneObject>(this, address, copy, static made => made.Destroy());
    }

    /// <summary>Loads everything anew from now on; what was loaded before stays as it is.</summary>
    public void Forget()
    {
        _loaded.Clear();
        _reported.Clear();
        Templates.Forget();
    }

    /// <summary>
    /// Lets go of shapes, pictures and templates that nobody has asked for lately and nobody uses, and of long sounds that nobody plays. They
    /// are made again when they are needed.
    /// </summary>
    /// <param name="collectGarbage">Finds out which are still used.</param>
    public void Tidy(Action collectGarbage) => _loaded.Tidy(collectGarbage);

    /// <summary>
    /// Lets the corners of shapes, which few ask for once they are drawn, take less memory, and pictures that were shown larger than usual.
    /// </summary>
    public void Pack() => _loaded.Pack();

    /// <summary>The asset, whatever kind of it the address names. Settings have none of their own.</summary>
    internal object Require(string address)
    {
        var recipe = Content.Types.FindRecipe(Address.Parse(address).Path) ?? Content.Types.FindPattern(address, typeof(object));
        var file = Content.Types.Files
            .FirstOrDefault(kind => kind.File.Folder.Length > 0 && Content.FindFile(kind.File.Folder, address, kind.File.Extension) is not null);
        return Require(recipe?.ResultType ?? file.Read?.Result ?? typeof(SceneObject), address);
    }

    /// <summary>The asset; a <see cref="FormatException"/> says what is wrong with the address.</summary>
    internal object Require(Type type, string address)
    {
        if (_loaded.Use(type, address) is { } known)
        {
            if (_expected.Count > 0 && type == typeof(SceneObject))
                _expected.Remove(address);
            return known;
        }

        var key = (type, address);
        if (!_loading.Add(key))
            throw new FormatException($"'{address}' needs itself");
        try
        {
            var made = _maker.Make(type, address) ?? throw new FormatException($"'{address}' gave nothing");
            _loaded.Add(type, address, made);
            return made;
        }
        catch (Exception error) when (error is not FormatException)
        {
            throw new FormatException($"'{address}' can't be loaded: {error.Message}", error);
        }
        finally
        {
            _loading.Remove(key);
        }
    }

    /// <summary>It was loaded by its address, so all who use it refer to the same one.</summary>
    internal bool IsShared(object asset) => _loaded.IsShared(asset);

    internal void ReportDoubleRelease(AssetHandle handle) =>
        _stage.Log.Warning($"the asset '{handle.Address}' was released twice");

    internal void Report(ProblemList problems)
    {
        foreach (var problem in problems.All)
        {
            if (Problems is null)
                Report(problem.ToString());
            else
                Problems.Add(problem);
        }
    }

    /// <summary>Once, however often it is asked for.</summary>
    private void Report(string text)
    {
        if (_reported.Add(text))
            _stage.Log.Error(text);
    }
}
