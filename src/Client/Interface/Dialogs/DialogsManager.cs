using System.Collections;
using Murvel.Client.Core;
using Murvel.Client.Shop;
using Murvel.Platform.Assets;
using Murvel.Platform.Diagnostics;
using Murvel.Platform.Objects;
using Murvel.Platform.Routines;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>
/// Finds, creates and keeps all windows. One <see cref="DialogPanelController"/> at a time fills the screen; above it stack the
/// pop-ups, of which only the topmost can be used.
/// </summary>
public sealed partial class DialogsManager : ManagerBase
{
    /// <summary>Seconds after which a new window has been drawn.</summary>
    private const float DrawingTime = 0.25f;

    [Authored] private Canvas _canvas;

    /// <summary>Holds the pop-ups; the last child is in front.</summary>
    [Authored] private SceneObject _dialogsRoot;

    [Authored] private DialogsPerformanceMonitor _performanceMonitor;

    private readonly Dictionary<Type, DialogController> _dialogInstancesByType = [];
    private readonly Dictionary<string, DialogController> _dialogInstancesById = [];
    private readonly Dictionary<string, AssetHandle<SceneObject>> _prewarmedTemplateHandles = [];
    private readonly HashSet<string> _preloadedDialogs = [];
    private readonly List<ModalDialogController> _currentModalDialogs = [];

    private Dictionary<string, DialogData> _dialogDataById = [];
    private Dictionary<string, DialogData> _dialogDataByType = [];
    private GameManager? _manager;
    private bool _isSessionExpiredState;
    private bool _preloaded;
    private Routine? _tidying;

    /// <summary>A window or control wants to be heard, by the sound's id.</summary>
    public event Action<string>? SoundWanted;

    /// <summary>All windows of the game.</summary>
    [NotAuthored]
    public List<DialogData> DialogDataList { get; private set; } = [];

    /// <summary>None until <see cref="Preload"/>.</summary>
    [NotAuthored]
    public FullscreenDialogHost? FullscreenDialogHost { get; private set; }

    [NotAuthored] public ShopV2DonutDealer DonutDealer { get; private set; } = null!;

    protected override void OnAwake() => DialogDataList = DialogList.ReadAll(Stage.Assets, (place, text) => Stage.Log.Error(text, place));

    public void Init(GameManager manager)
    {
        _manager = manager;
        DonutDealer = new ShopV2DonutDealer(manager);
        _dialogDataById = DialogDataList.ToDictionary(static data => data.Id);
        _dialogDataByType = DialogDataList.ToDictionary(static data => data.Type);
    }

    public void Dispose()
    {
        ClearDialogs(clearPreloaded: true);
        if (FullscreenDialogHost is not null)
        {
            FullscreenDialogHost.Dispose();
            FullscreenDialogHost.Owner.Destroy();
            FullscreenDialogHost = null;
        }
        foreach (var handle in _prewarmedTemplateHandles.Values)
            handle.ReleaseIfValid();
        _prewarmedTemplateHandles.Clear();
        _dialogInstancesById.Clear();
        _dialogInstancesByType.Clear();
        _currentModalDialogs.Clear();
        _preloadedDialogs.Clear();
        _isSessionExpiredState = false;
        _manager = null;
    }

    /// <summary>Creates what surrounds fullscreen windows. Before that none can be shown.</summary>
    public void Preload()
    {
        if (_preloaded)
            return;
        _preloaded = true;
        if (FullscreenDialogHost is not null)
            return;
        FullscreenDialogHost = Stage.Assets.Load<FullscreenDialogHost>("@FullscreenDialogHost")?.Owner.Copy(_canvas.Owner).Get<FullscreenDialogHost>();
        if (FullscreenDialogHost is null)
            return;
        FullscreenDialogHost.Owner.Index = 0;
        FullscreenDialogHost.Init(_manager!);
    }

    public bool Exists(string id) => _dialogDataById.ContainsKey(id);

    /// <summary>Loads a window's template, so that it opens faster the first time.</summary>
    public void PrewarmDialogTemplate(string id)
    {
        if (_prewarmedTemplateHandles.ContainsKey(id) || _dialogInstancesById.ContainsKey(id))
            return;
        if (GetDataById(id) is { } data)
            _prewarmedTemplateHandles.Add(id, Stage.Assets.LoadAsync<SceneObject>(data.TemplateAddress));
    }

    /// <summary>The window of that class, created when it is asked for the first time.</summary>
    public new T? Get<T>() where T : DialogController => (T?)GetByType(typeof(T));

    /// <summary>The window of that class if there ever was one.</summary>
    public T? Find<T>() where T : DialogController => (T?)_dialogInstancesByType.GetValueOrDefault(typeof(T));

    public DialogController? GetByType(Type type) =>
        _dialogInstancesByType.GetValueOrDefault(type) ?? Create(GetDataByType(type), _dialogsRoot);

    /// <summary>Windows that share the screen with a side panel go below the panels' root.</summary>
    public DialogController? GetById(string id, SceneObject? fullscreenRoot = null, SceneObject? panelsRoot = null)
    {
        if (_dialogInstancesById.TryGetValue(id, out var known))
            return known;
        var created = Create(GetDataById(id), fullscreenRoot ?? _dialogsRoot);
        if (created is { IsFullscreen: false })
            created.Owner.SetParent(panelsRoot ?? _dialogsRoot, keepWorld: false);
        return created;
    }

    public DialogData? GetDataById(string id)
    {
        if (_dialogDataById.TryGetValue(id, out var data))
            return data;
        Stage.Log.Error($"Dialog data with id = {id} is missing", this);
        return null;
    }

    public DialogData? GetDataByType(Type type)
    {
        if (_dialogDataByType.TryGetValue(type.Name, out var data))
            return data;
        Stage.Log.Error($"Dialog data with type = {type.Name} is missing", this);
        return null;
    }

    public string? GetDialogIdByTypeName(string name) => _dialogDataByType.GetValueOrDefault(name)?.Id;

    public void ShowFullscreenDialog(DialogContext context)
    {
        if (FullscreenDialogHost is null)
            return;
        _performanceMonitor.RegisterDialogShow(context.DialogId);
        _manager?.BenchmarkingController.Metrics.OnDialogLoadStarted();
        FullscreenDialogHost.Show(context);
        _manager?.BenchmarkingController.Metrics.OnDialogLoadFinished();
    }

    /// <summary>Shows a window that is kept when others make room.</summary>
    public void PreloadDialog(DialogContext context)
    {
        ShowFullscreenDialog(context);
        _preloadedDialogs.Add(context.DialogId);
    }

    /// <param name="via">What led the player there, for statistics.</param>
    /// <param name="subVia">The same in more detail.</param>
    /// <param name="category">The shop's category to begin with.</param>
    public void RedirectToShop(string via, string subVia, string category) =>
        ShowFullscreenDialog(new ShopV2DialogContext(category, via, subVia, preload: false));

    public void PlaySound(string id)
    {
        if (id.Length > 0)
            SoundWanted?.Invoke(id);
    }

    /// <summary>Frees the windows that the player has opened, if memory is short.</summary>
    public void TryClearDialogsOnLocationEnter()
    {
        if (_manager is { QualityManager.LowMemoryDetected: true })
            ClearDialogs(clearPreloaded: false);
    }

    /// <summary>Closes all windows and lets go of them, except, if wanted, those that were preloaded.</summary>
    public void ClearDialogs(bool clearPreloaded)
    {
        CloseAllDialogs();
        foreach (var dialog in _dialogInstancesByType.Values.ToArray())
        {
            if (!clearPreloaded && _preloadedDialogs.Contains(dialog.DialogId))
                continue;
            _dialogInstancesByType.Remove(dialog.GetType());
            _dialogInstancesById.Remove(dialog.DialogId);
            // A message that the player may not close goes all the same.
            dialog.Hide();

            // It is destroyed only at the end of the frame, and must not be updated until then.
            dialog.Owner.SetActive(false);
            dialog.Dispose();
            dialog.Owner.Destroy();
        }
        _preloaded = !clearPreloaded;
    }

    private DialogController? Create(DialogData? data, SceneObject parent)
    {
        if (data is null || Stage.Assets.Load<DialogController>(data.TemplateAddress) is not { } template)
            return null;
        var created = template.Owner.Copy(parent).Get<DialogController>()!;
        if (_dialogInstancesByType.TryAdd(created.GetType(), created))
            _dialogInstancesById.Add(created.DialogId, created);
        else
            Stage.Log.Warning($"Try to add existing dialog instance with type = {created.GetType().Name}", this);
        created.Init(_manager!);
        _manager!.SceneController?.UiController.TutorialUiController.CacheUiHighlight(created.Owner);
        if (Stage.Display is not null)
        {
            _tidying?.Stop();
            _tidying = Run(GiveBackSoon());
        }

        return created;
    }

    /// <summary>The graphics driver compiles what a new window draws with, and the C library keeps what that took.</summary>
    private static IEnumerator GiveBackSoon()
    {
        yield return Wait.RealSeconds(DrawingTime);
        Task.Run(ProcessMemory.GiveBackNative);
    }
}
