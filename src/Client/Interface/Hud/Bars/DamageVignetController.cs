using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Reddens the edges of the screen when the player is hurt.</summary>
public sealed class DamageVignetController : Component
{
    private const float LightPhase = 0.5f;

    [Authored] private CanvasGroup _canvasGroup;

    /// <summary>Says what the red means to whoever doesn't see the place.</summary>
    [Authored] private Text _words;
    [Authored] private Curve _curve = Curve.Smooth();

    /// <summary>Seconds that the fade takes.</summary>
    [Authored] private float _speed = 2;

    private float _phase;

    public void Show()
    {
        _phase = 1;
        _words.Owner.SetActive(false);
    }

    /// <summary>For a hit that leaves the player well: less red, and gone sooner.</summary>
    public void ShowLightly()
    {
        _phase = Math.Max(_phase, LightPhase);
        _words.Owner.SetActive(false);
    }

    /// <summary>For a player who looks at something else.</summary>
    /// <param name="health">What is left of theirs.</param>
    public void Show(int health)
    {
        _phase = 1;
        _words.Owner.SetActive(true);
        _words.SetLocalizedText("ui_hud_under_attack".ToLocalized(health));
    }

    protected override void OnCreate() => _canvasGroup.Alpha = 0;

    protected override void OnUpdate()
    {
        if (_phase <= 0)
            return;
        _phase = Math.Max(0, _phase - Stage.Time.Delta / _speed);
        _canvasGroup.Alpha = _curve.At(_phase);
    }
}
