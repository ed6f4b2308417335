/*
 * Runs the sign over a map place: header, quest and temperature icons, clan icon, click and
 * count-down. Init fills it in and connects it to its button, the clan icon and the translator;
 * Dispose undoes the listening, so the same marker can be initialised again. While a timer runs,
 * OnUpdate rewrites its text as the seconds pass and switches it off at the end. ApplyOffset moves
 * the sign and makes the pillar under it follow.
 */
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Model.Story;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Places;

/// <summary>The sign over a place of the world map: its name, what waits there, and a count-down.</summary>
public sealed class GlobalMapLocationMarker : ControllerBase
{
    [Authored] private Rect _root;
    [Authored] private Button _button;
    [Authored] private FollowUi _followUi;
    [Authored] private SceneObject _iconsRoot;
    [Authored] private SceneObject _freezeIcon;
    [Authored] private SceneObject _coldIcon;
    [Authored] private SceneObject? _hotIcon;
    [Authored] private SceneObject _takeQuestIcon;
    [Authored] private SceneObject _mainQuestIcon;
    [Authored] private SceneObject _dailyQuestIcon;
    [Authored] private SceneObject _sideQuestIcon;
    [Authored] private Text _headerLocalize;
    [Authored] private Image _headerIcon;
    [Authored] private Image? _bgDefault;
    [Authored] private Image? _bgWithTimer;
    [Authored] private SceneObject _timerRoot;
    [Authored] private Text _timerLocalize;
    [Authored] private SceneObject _invasionIcon;
    [Authored] private GlobalMapClanIconController _clanIconController;

    private GameManager _manager = null!;
    private GlobalMapLocationDescription _locationDescription = null!;
    private GlobalMapLocationPillar _pillar = null!;
    private bool _timerRunning;
    private double _timerTs;
    /// <summary>
    /// Whole seconds that the text shows now; -1 when none are written yet.
    /// </summary>
    private long _lastDif;
    private string _timerFormat = "";
    private float _pillarOffset;

    public event Action? OnClick;

    /// <summary>Units of the canvas by which it is pushed up, clear of others.</summary>
    [NotAuthored] public float Offset { get; private set; }

    public Rect Rect => _root;

    /// <summary>On the canvas, over its place.</summary>
    public Vector2 Pos => ((Rect)Transform).AnchoredPosition;

    private World World => _manager.RunningWorld;

    /// <param name="target">What it stands over.</param>
    /// <param name="pillarOffset">Metres at which the pillar begins.</param>
    public void Init(
        GameManager manager, GlobalMapLocationDescription locationDescription, Camera camera, Transform target,
        GlobalMapLocationPillar pillar, float pillarOffset)
    {
        (_manager, _locationDescription, _pillar, _pillarOffset) = (manager, locationDescription, pillar, pillarOffset);
        _followUi.Init(manager, camera);
        _followUi.EnableForceVisibility();
        _followUi.Follow(target);
        Listen(_button, nameof(Button.Clicked), () => OnClick?.Invoke());
        // The icons are worked out only here, from the quests active at this moment.
        ShowIcons();
        _clanIconController.Init(manager, locationDescription);
        // The clan icon has already raised its first change inside its Init, unheard; the
        // OnLocalize call below makes up for it.
        Listen(_clanIconController, nameof(GlobalMapClanIconController.OnClanChanged), OnLocalize);
        // The own clan's grounds get no sprite here.
        _headerIcon.ShowSprite(locationDescription.Id == World.GlobalMapMovement.ClanLocationId ? null : locationDescription.Icon);
        SetInvasionIconActive(false);
        SetTimerActive(false);
        OnLocalize();
        Listen(typeof(Translator), nameof(Translator.OnLocalize), OnLocalize);
    }

    public void Dispose()
    {
        EndListening();
        _followUi.Dispose();
        _clanIconController.Dispose();
    }

    public void Show()
    {
        Owner.SetActive(true);
        _clanIconController.Show();
        // The name is asked for again, as it may have changed while the marker was hidden.
        OnLocalize();
    }

    public void Hide() => Owner.SetActive(false);

    public void SetInteractible(bool interactible) => _button.Interactable = interactible;

    public void ApplyOffset(float offset)
    {
        Offset = offset;
        _root.AnchoredPosition = _root.AnchoredPosition with { Y = offset };
        // The pillar learns here whether a timer runs, so starting or stopping one moves it only
        // at the next call.
        _pillar.ApplyOffset(offset, _pillarOffset, _timerRunning);
    }

    /// <summary>
    /// Resetting _lastDif to -1 makes even a remainder of 0 count as new. The direct OnUpdate call
    /// then writes the text at once; if the target has already passed, it switches the timer off
    /// again.
    /// </summary>
    public void SetTimer(double targetTs, string format)
    {
        (_timerTs, _timerFormat, _lastDif) = (targetTs, format, -1);
        SetTimerActive(true);
        OnUpdate();
    }

    /// <summary>
    /// Clears the text when starting too; the first OnUpdate fills it in.
    /// </summary>
    public void SetTimerActive(bool value)
    {
        _timerRunning = value;
        SetTimerText("");
    }

    /// <param name="text">Translated already; empty hides it.</param>
    public void SetTimerText(string text)
    {
        _timerLocalize.SetLocalizedText(text);
        _timerRoot.SetActive(text.Length > 0);
        // Where both backgrounds exist, just one is enabled, depending on whether there is a text.
        _bgWithTimer?.Enabled = text.Length > 0;
        _bgDefault?.Enabled = text.Length == 0;
    }

    public void SetInvasionIconActive(bool isActive) => _invasionIcon.SetActive(isActive);

    protected override void OnUpdate()
    {
        // Leaves alone a text that was set through SetTimerText without a running timer.
        if (!_timerRunning)
            return;

        var left = _timerTs - World.TsNow.Now;
        if (left < 0)
        {
            _timerTs = 0;
            // Once the time is below zero the text is emptied, which also hides the timer's root
            // and brings back the default background.
            SetTimerActive(false);
        }
        else if ((long)left != _lastDif)
        {
            // The fraction is cut off, so 59.7 and 59.2 both give 59 and the text is built once
            // for them. The last value shown is 0, until the remainder falls below zero.
            _lastDif = (long)left;
            // Without a format the time stands alone.
            var format = _timerFormat.Length > 0 ? _timerFormat.ToLocalized() : "{0}";
            SetTimerText(format.SafeFormat(TextHelper.ParsTime(_lastDif, isShort: false)));
        }
    }

    private void OnLocalize() => _headerLocalize.SetLocalizedText(World.GlobalMapMovement.GetLocationLocalizedName(_locationDescription));

    private void ShowIcons()
    {
        // Reads the temperature from the first level, so the location needs at least one.
        var place = World.GlobalMap.GetCurrentVersionLocationDescription(_locationDescription.Id, _locationDescription.Levels[0].Id);
        _freezeIcon.SetActive(place.TemperatureLevel < 0);
        _coldIcon.SetActive(place.TemperatureLevel < 0);
        _hotIcon?.SetActive(place.TemperatureLevel > 0);
        _takeQuestIcon.SetActive(false);
        var quests = World.QuestSystem.GetActiveQuests()
            .Where(quest => quest.GetCurrentGlobalMapLocationIds().Contains(_locationDescription.Id)).ToList();
        // The single | matters: it runs Mark for all three categories. With || a main quest would
        // end the test early and leave the side and daily icons as they were.
        var hasQuest = Mark(_mainQuestIcon, QuestCategory.Main) | Mark(_sideQuestIcon, QuestCategory.Side)
            | Mark(_dailyQuestIcon, QuestCategory.Daily);
        // The root is shown for a quest of these three categories or for a temperature other than
        // 0. At 0 with no such quest the whole row is hidden.
        _iconsRoot.SetActive(hasQuest || place.TemperatureLevel != 0);

        bool Mark(SceneObject icon, QuestCategory category)
        {
            icon.SetActive(quests.Exists(quest => quest.Description.Category == category));
            return icon.ActiveSelf;
        }
    }
}
