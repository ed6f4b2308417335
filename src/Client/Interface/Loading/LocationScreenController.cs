/*
 * Lays out one LocationScreenFacts on the authored widgets, while ScreenLoaderBase runs the bar
 * and the root object. Init has to come first, since it remembers the health colour that Show goes
 * back to. Show then writes every fact anew, and Hide gives back the picture loaded for the place.
 */
using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Platform.Assets;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Textures;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Interface;

/// <summary>Covers the way to another location, with a tip and what there is to know about the place.</summary>
public sealed class LocationScreenController : ScreenLoaderBase
{
    private const double BadHealth = 0.2;

    [Authored] private Text _tipCaption;
    [Authored] private Text _tipText;
    [Authored] private Image _tipImage;
    [Authored] private Text _time;
    [Authored] private LocationScreenTimeController _clock;
    [Authored] private Image _dayNightIcon;
    [Authored] private Image _cold;
    [Authored] private Image _locationImage;
    [Authored] private Text _locationName;
    [Authored] private SceneObject _threatPanel;
    [Authored] private List<Image> _threat = [];
    [Authored] private Sprite _danger;
    [Authored] private Sprite _safe;
    [Authored] private Text _health;
    [Authored] private Text _energy;
    [Authored] private Color _badColor;

    /// <summary>
    /// The template's own colour of the health text, kept because Show overwrites it there.
    /// </summary>
    private Color _goodColor;
    /// <summary>
    /// Owned by this screen: released in Hide, and before Show loads the next one.
    /// </summary>
    private AssetHandle<Sprite>? _locationImageH;

    public override void Init(GameManager manager)
    {
        base.Init(manager);
        // Read before a Show can tint the text, or the bad colour could be taken for the good one.
        _goodColor = _health.Color;
        Hide();
    }

    public void Show(LocationScreenFacts facts)
    {
        Show();
        // The base Show leaves the bar alone if the screen is already up; this empties it in both
        // cases and lets it creep by 1/75 a second.
        ResetProgress(autoIncrement: true);
        (_tipCaption.Term, _tipText.Term) = (facts.TipCaption, facts.TipText);
        _tipImage.Owner.SetActive(facts.TipImage.Length > 0);
        _tipImage.Sprite = Stage.Assets.GetSprite(facts.TipImage);

        _health.Value = facts.Health.ToIntStringLookup();
        // The ratio is a float: an exact fifth lies just above 0.2 and is still good.
        _health.Color = facts.Health / facts.MaxHealth <= BadHealth ? _badColor : _goodColor;
        _energy.Value = facts.Energy.ToIntStringLookup();

        _time.Owner.SetActive(facts.Time is not null);
        _clock.Owner.SetActive(facts.Time is not null);
        _clock.Init(TimeSpan.FromHours(facts.Time ?? 0));
        // The fraction becomes whole minutes: 13.75 gives 13:45.
        if (facts.Time is { } hours)
            _time.Value = $"{(int)hours:00}:{(int)(hours % 1 * 60):00}";
        _dayNightIcon.Sprite = Stage.Assets.GetSprite(IconOf(facts.DayNight));

        _locationName.Term = facts.LocationName;
        // The field holds one handle, so the former must be released before it is overwritten.
        _locationImageH.ReleaseIfValid();
        _locationImageH = Stage.Assets.LoadSpriteAsync(facts.LocationImage);
        _locationImage.Sprite = _locationImageH.GetResultOrDefault();
        _locationImage.Enabled = _locationImage.Sprite is not null;
        SetDifficulty(facts.Difficulty);
        _cold.Owner.SetActive(facts.IsCold);
    }

    public override void Hide()
    {
        _locationImageH.ReleaseIfValid();
        base.Hide();
    }

    /// <summary>
    /// Zero hides the panel. With five pips, 2 marks the first two as danger and three as safe; a
    /// number above the pips marks them all.
    /// </summary>
    public void SetDifficulty(int difficulty)
    {
        _threatPanel.SetActive(difficulty != 0);
        foreach (var (i, pip) in _threat.Index())
            pip.Sprite = i < difficulty ? _danger : _safe;
    }

    private static string IconOf(DayNightState state) => state switch
    {
        DayNightState.Day => "icon/sun",
        DayNightState.Night => "icon/moon",
        DayNightState.Morning => "icon/sunrise",
        DayNightState.Evening => "icon/sunset",
        _ => "",
    };
}
