using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Client.Story;
using Murvel.Model.Characters;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Places;

/// <summary>
/// Decides, in one place, which parts of a location's interface are seen and can be used: from its mode, the locks that anybody
/// may hold, cutscenes and the tutorial. The parts themselves are listed in <c>BattleUiController.Parts.cs</c>.
/// </summary>
public sealed partial class BattleUiController : ControllerBase, IUiController
{
    /// <summary>Below this share of health every hit shows at the edge of the screen.</summary>
    private const float LowHealth = 0.2f;

    private readonly HashSet<UiLock> _uiLocks = [];
    private readonly UiLock _stateUiLock = new("battle_state");
    private GameManager _manager = null!;
    private BattleController _battleController = null!;
    private TutorialUiSwitches _tutorial = new();
    private bool _cutsceneEnabledUi = true;
    private bool _isInited;

    [Authored] public BattleUiContainer Container { get; private set; }

    [NotAuthored] public BattleUiState State { get; private set; }

    /// <summary>Nobody holds a lock.</summary>
    public bool IsEnabled => _uiLocks.Count == 0;

    /// <summary>Neither a lock nor a cutscene hides the HUD.</summary>
    public bool IsVisible => IsEnabled && _cutsceneEnabledUi;

    public bool IsInCutscene => !_cutsceneEnabledUi;

    /// <summary>The HUD takes keys and clicks.</summary>
    [NotAuthored] public bool IsInteractible { get; private set; }

    public Canvas MainCanvas => Container.MainCanvas;

    public TutorialUiController TutorialUiController => Container.TutorialUi;

    public Canvas HudCanvas => Container.HudCanvas;

    private CharacterModel Character => _battleController.Player.Character;

    /// <summary>Comes before the location is built, whose objects may already want markers.</summary>
    public void InitManagers(GameManager manager, BattleController battleController)
    {
        (_manager, _battleController) = (manager, battleController);
        Container.CharacterMarkers.Init(manager, battleController);
    }

    public void Init(GameManager manager, BattleController battleController)
    {
        InitParts(manager, battleController);
        _isInited = true;
        manager.DialogsManager.Preload();
        Listen(Character, nameof(Character.OnHit), HandlePlayerHit);
        UpdateUiVisibility();
    }

    public void Dispose()
    {
        if (!_isInited)
            return;

        _isInited = IsInteractible = false;
        EndListening();
        DisposeParts();
    }

    public void SetState(BattleUiState state)
    {
        if (state == State)
            return;

        ShowMode(State, false);
        State = state;
        _manager.UiManager.NotifyManager.Hide(); // They stand beside controls that go now.
        ShowMode(state, true);

        _battleController.PlayerController.TargetDetection.SetActiveVisualForUseTargetDecalController(state == BattleUiState.Default);
        if (state is BattleUiState.Default or BattleUiState.Binoculars)
            UnlockUi(_stateUiLock);
        else
            LockUi(_stateUiLock);
        ResetAutoMode();
    }

    public void LockUi(UiLock uiLock)
    {
        _uiLocks.Add(uiLock);
        UpdateUiVisibility();
    }

    public void UnlockUi(UiLock uiLock)
    {
        _uiLocks.Remove(uiLock);
        UpdateUiVisibility();
    }

    public void SetCutsceneEnabledUi(bool enabled)
    {
        _cutsceneEnabledUi = enabled;
        UpdateUiVisibility();
    }

    public void SetTutorialEnabledUi(TutorialUiSwitches allowed)
    {
        _tutorial = allowed;
        UpdateUiVisibility();
        if (_isInited)
            SwitchTutorialParts(allowed);
    }

    public void UpdateUiVisibility()
    {
        if (!_isInited)
            return;

        HudCanvas.Enabled = IsVisible;
        ShowParts(IsVisible);
        SetInteractible(!_manager.DialogsManager.HasDialogs);
        _battleController.UseTargetController.SetVisible(IsVisible);
        _battleController.EnemyTargetController.SetVisible(IsVisible);
    }

    /// <summary>A hidden HUD stays deaf, even when the last window closes.</summary>
    public void SetInteractible(bool interactible)
    {
        if (!_isInited)
            return;

        var wasInteractible = IsInteractible;
        IsInteractible = interactible && IsVisible;
        if (wasInteractible && !IsInteractible)
            _manager.UiManager.NotifyManager.Hide(); // A window covers the buttons beside which they stand.
        SetPartsInteractible(IsInteractible);
        if (IsInteractible)
            Stage.Ui.NavigationRoot = null;
    }

    /// <summary>Stops whatever the player is doing.</summary>
    public void ResetAutoMode()
    {
        Character.Actions.Clear();
        Character.Movement.Reset();
    }

    private void ShowMode(BattleUiState mode, bool show)
    {
        if (mode == BattleUiState.Builder)
            ShowBuilder(show);
        if (mode == BattleUiState.DefenceOverview)
            ShowDefenceOverview(show);

        if (mode == BattleUiState.Binoculars && show)
            _battleController.BinocularsController.Show();
        else if (mode == BattleUiState.Binoculars)
            _battleController.BinocularsController.Hide();
        if (mode == BattleUiState.Replay)
            ShowReplay(show);
    }

    private void HandlePlayerHit(HitParams hit)
    {
        if (hit.Damage < 1 || hit.IsDot)
            return;

        var health = Character.Stats.Health;
        var isCovered = State == BattleUiState.Builder || _manager.DialogsManager.GetFullscreenDialog() is not null;
        if ((isCovered && !health.IsUpdatingHealthMaximum) || (IsEnabled && health.Amount < LowHealth * health.Maximum))
            ShowDamageVignette();
    }
}
