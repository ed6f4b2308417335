/*
 * Runs the travel window for one location of the world map. The public Show stores the location
 * and the callback and sets up the panels before the window opens; OnShow then listens for
 * movement, raid, event and clan changes, and those that concern the location lead to
 * UpdateVisual, which refills the stats and picks the panels. A choice made in a panel arrives
 * through OnConfirm at CloseWithResult, which hides the window and then calls back. OnHide clears
 * the location, and while it is null the update methods do nothing.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Company;
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Platform.Assets;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Textures;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Shows a place of the world map, and what the player can do about it now. Who opened it carries out the choice.</summary>
[TypeKey<DialogController>("go_to")]
public sealed class GoToDialog : ModalDialogController
{
    private const string CaptionFormatStr = "ui_go_to_dialog_caption_format";

    [Authored] private Image _image;
    [Authored] private Text _captionLocalize;
    [Authored] private SceneObject _descriptionPanel;
    [Authored] private Text _descriptionLocalize;
    [Authored] private LocationStatsController _stats;
    [Authored] private ClanPvPLocationStatsController _clanPvPStats;
    [Authored] private LocationTimerController _timer;
    [Authored] private LocationDayTimeController _dayTime;
    [Authored] private ClanPvPAttacksCounterController _attacksCounter;
    [Authored] private NoCombatPetsAllowedController _noPetsAllowed;
    [Authored] private GoToWalkButtonsPanelController _walkButtonsPanel;

    private List<GoToPanelController> _panels = [];
    private GlobalMapLocationDescription? _locationDescription;
    private Action<GoToDialogResult>? _callback;
    private AssetHandle<Sprite>? _imageH;

    public override string OpenSound => "";

    private World World => _manager.RunningWorld;

    private GlobalMapMovement Movement => World.GlobalMapMovement;

    private WagonModel Wagon => World.Player.Wagon;

    public void Show(GlobalMapLocationDescription locationDescription, Action<GoToDialogResult> onConfirm)
    {
        (_locationDescription, _callback) = (locationDescription, onConfirm);
        // The panels' CheckActive reads their location, and UpdateVisual calls it from OnShow, so
        // they are set up before the window opens.
        _panels.ForEach(panel => panel.Setup(locationDescription));
        Show();
    }

    /// <summary>There must be a panel for whatever can be said of a place.</summary>
    public override void ValidateAsset(AssetValidationContext context)
    {
        var panels = Owner.Down<GoToPanelController>(inactive: true);
        // A type added to the enum without a panel in the asset fails here, apart from Unknown and
        // Required.
        foreach (var type in Enum.GetValues<GoToPanelType>().Except([GoToPanelType.Unknown, GoToPanelType.Required]))
            context.Assert(panels.Exists(panel => panel.Type == type), $"the travel window has no panel of the type {type}");
    }

    protected override void OnInit()
    {
        _stats.Init(_manager);
        _clanPvPStats.Init(_manager);
        _timer.Init(_manager);
        _dayTime.Init(_manager);
        _attacksCounter.Init(_manager);
        _noPetsAllowed.Init(_manager);
        // Sorting by type makes the declaration order of GoToPanelType the priority, as
        // UpdateVisual takes the first panel that applies. When ClanPvPUnavailable and Enter both
        // apply, the former wins because it is declared earlier. Inactive objects are searched
        // too, since a panel may be hidden at this point.
        _panels = [.. Owner.Down<GoToPanelController>(inactive: true).OrderBy(static panel => panel.Type)];
        foreach (var panel in _panels)
        {
            panel.Init(_manager);
            Listen(panel, nameof(GoToPanelController.OnConfirm), CloseWithResult);
        }
    }

    protected override void OnDispose()
    {
        _clanPvPStats.Dispose();
        _panels.ForEach(static panel => panel.Dispose());
        _panels.Clear();
    }

    protected override void OnShow()
    {
        if (_locationDescription is not { } location)
            return;

        var player = World.Player;
        ListenWhileShown(Movement, nameof(Movement.MoveStarted), UpdateVisual);
        ListenWhileShown(Movement.RoadModel, nameof(GlobalMapRoadModel.OnArrived), UpdateVisual);
        // The handlers compare with the location captured at this opening, so news of other places
        // is dropped.
        ListenWhileShown(player.ClanPvP, nameof(ClanPvPModel.OnLocationChanged), (string id) => UpdateIf(id == location.Id));
        ListenWhileShown(Movement.Events, nameof(GlobalMapEventsModel.EventEnded),
            (GlobalMapEvent ended) => UpdateIf(ended.LocationDescription == location));
        // Clan permission and state decide whether the clan's location can be entered, so these
        // two redraw without comparing locations.
        ListenWhileShown(player.Clan, nameof(ClanPlayerModel.OnPermissionChange), () => UpdateIf(true));
        ListenWhileShown(player.Clan, nameof(ClanPlayerModel.OnStateChange), () => UpdateIf(true));
        _noPetsAllowed.Setup(location);
        UpdateVisual();
    }

    protected override void OnHide()
    {
        if (_locationDescription is null)
            return;
        // Choosing no panel hides those still shown, which also stops their refresh routines.
        ShowPanels(null, null);
        _timer.Hide();
        _dayTime.Hide();
        // From here UpdateVisual and UpdateIf return at once, until the next Show sets a location.
        _locationDescription = null;
        _imageH.ReleaseIfValid();
        // Cleared so that the next UpdateVisual doesn't release the same handle again.
        _imageH = null;
    }

    protected override void OnBackgroundButtonClick() => CloseWithResult(GoToDialogResult.Cancel);

    /// <summary>
    /// The window's own confirm button counts as a cancel; the real choices come from the panels.
    /// </summary>
    protected override void OnConfirmButtonClick() => CloseWithResult(GoToDialogResult.Cancel);

    protected override void OnNativeReturn() => CloseWithResult(GoToDialogResult.Cancel);

    private void UpdateVisual()
    {
        if (_locationDescription is not { } location)
            return;

        // The wagon's place takes its text and picture from the wagon's description rather than
        // from the location, and shows no level.
        var isWagon = Movement.IsWagonLocation(location.Id);
        var description = isWagon ? Wagon.Description.LocationDescription : location.Description;
        // Stats and description exclude each other: the stats are enabled only when the
        // description is empty, and the description panel shows only when it isn't.
        _stats.Setup(location, isEnabled: description.Length == 0);
        _clanPvPStats.Setup(location.Id);
        _dayTime.Setup(location);
        _attacksCounter.Setup(location);
        _timer.Setup(location);
        // The list is sorted, so Find gives the applicable panel with the highest priority. The
        // walk buttons are tested apart because they may show beside it; should both arguments be
        // the same panel, ShowPanels still shows it once.
        ShowPanels(_panels.Find(static panel => panel.CheckActive()), _walkButtonsPanel.CheckActive() ? _walkButtonsPanel : null);
        // Each update loads the picture again, so the earlier handle is released before it is
        // replaced.
        _imageH.ReleaseIfValid();
        _imageH = Stage.Assets.LoadSpriteAsync(isWagon ? Wagon.Description.LocationLargeIcon : location.LargeIcon).SetToImageWhenReady(_image);
        var name = Movement.GetLocationLocalizedName(location);
        // A level of 3 is shown, while a level of 0 is shown only if one of the two tier flags is
        // set.
        var hasLevel = !isWagon && (location.Level > 0 || location.EventTierDifficultyLevel || location.PlayerTierDifficultyLevel);
        _captionLocalize.SetLocalizedText(hasLevel ? CaptionFormatStr.ToLocalized(name, location.Level) : name);
        _descriptionPanel.SetActive(description.Length > 0);
        _descriptionLocalize.Term = description;
    }

    /// <summary>One that stays isn't built anew.</summary>
    private void ShowPanels(GoToPanelController? first, GoToPanelController? second)
    {
        foreach (var panel in _panels)
        {
            var isChosen = panel == first || panel == second;
            // The test of IsShown matters: a second Show on the walk info panel, for one, would
            // start another refresh routine beside the running one.
            if (isChosen && !panel.IsShown)
                panel.Show();
            else if (!isChosen && panel.IsShown)
                panel.Hide();
        }
    }

    /// <summary>The place may be gone.</summary>
    private void UpdateIf(bool concerns)
    {
        if (!concerns || _locationDescription is not { } location)
            return;
        UpdateVisual();
        // Closing counts as Cancel, so whoever opened the window is still told.
        if (!Movement.IsLocationVisible(location.Id))
            CloseWithResult(GoToDialogResult.Cancel);
    }

    private void CloseWithResult(GoToDialogResult result)
    {
        // Once the window is hidden, a further request to close must not call back a second time.
        if (!IsShow)
            return;
        _manager.SoundManager.PlayClickSound();
        // Read before Hide and called after it, so the receiver can open this window again for
        // another place without that new opening being closed here.
        var callback = _callback;
        Hide();
        callback?.Invoke(result);
    }
}
