/*
 * Shows the icon of one effect and empties its bar as time passes.
 * CharacterMarkerStatusEffectsController calls Setup, which starts the time, and Hide, which
 * clears the effect so that the icon counts as free. Time running out hides nothing; the icon
 * stays until Hide.
 */
using Murvel.Client.Core;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>One status effect over a character, in a ring that drains with its time.</summary>
public sealed class CharacterMarkerStatusEffectIconController : ControllerBase
{
    [Authored] private Image _icon;
    [Authored] private Image _progressBar;
    [Authored] private Color _positiveColor;
    [Authored] private Color _negativeColor;

    private StatusEffect? _effect;
    private ITsNow? _clock;
    private double _effectStartTs;

    /// <summary>None while it is hidden.</summary>
    public string? StatusEffectTypeSlot => _effect?.TypeDescription.Slot;

    public void Setup(StatusEffect effect, CharacterMarkerView view, ITsNow clock)
    {
        (_effect, _clock) = (effect, clock);
        _icon.Sprite = Stage.Assets.GetSprite(view.Icon);
        _progressBar.Color = view.IsPositive ? _positiveColor : _negativeColor;
        RefreshStartTs();
        Owner.SetActive(true);
    }

    /// <summary>
    /// Time counts from this call and not from a start kept in the effect, so Setup must store the
    /// clock first.
    /// </summary>
    public void RefreshStartTs() => _effectStartTs = _clock?.Now ?? 0;

    public void Hide()
    {
        _effect = null;
        Owner.SetActive(false);
    }

    /// <summary>
    /// With a duration of 10 and 4 passed, the bar is at 0.6. An effect without a duration keeps it
    /// full, which also avoids a division by zero.
    /// </summary>
    protected override void OnUpdate()
    {
        if (_effect is not null && _clock is not null)
            _progressBar.FillAmount = _effect.Settings.Duration > 0
                ? 1 - (float)((_clock.Now - _effectStartTs) / _effect.Settings.Duration)
                : 1;
    }
}
