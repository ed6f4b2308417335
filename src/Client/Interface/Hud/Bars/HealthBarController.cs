/*
 * Draws one character's health as a two-layer moving bar, with a separate fill that shows where
 * pending healing will bring it. SetCharacter swaps the listening and places the bar at once.
 * Later health and regeneration events go through UpdateHealth, which gives the bar a new end, and
 * OnUpdate moves it there frame by frame.
 */
using Murvel.Client.Core;
using Murvel.Model.Characters;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>One character's health, its last change, and the healing that is under way.</summary>
public sealed class HealthBarController : ControllerBase
{
    [Authored] private Image _bar;
    [Authored] private Image _regenBar;
    [Authored] private Image _barBack;
    [Authored] private Color _damageColor;
    [Authored] private Color _healColor;

    private CharacterModel? _characterModel;

    /// <summary>The character's health or maximum has changed.</summary>
    public event Action? Changed;

    /// <summary>
    /// Made on first use and then kept, so colours changed later in the fields don't reach it.
    /// </summary>
    private TrailingBar Layers => field ??= new TrailingBar(_bar, _barBack, _damageColor, _healColor);

    public void SetCharacter(CharacterModel? characterModel)
    {
        EndListening();
        _characterModel = characterModel;
        if (characterModel is null)
            return;
        Listen(characterModel.Stats.Health, nameof(HealthStatModel.AmountChanged), (int _, int _) => UpdateHealth());
        Listen(characterModel.Stats.Health, nameof(HealthStatModel.MaximumChanged), UpdateHealth);
        Listen(characterModel.StatusEffects, nameof(StatusEffectsModel.RegenEffectAdded), UpdateHealth);
        var health = HealthShares.Of(characterModel);
        // Set places the bar without a movement, or it would slide from the former character's
        // health to this one's.
        Layers.Set(health.Current);
        _regenBar.FillAmount = health.Healed;
    }

    public void UpdateHealth()
    {
        if (_characterModel is null)
            return;
        var health = HealthShares.Of(_characterModel);
        Layers.Animate(health.Current);
        _regenBar.FillAmount = health.Healed;
        // SetCharacter doesn't raise this, so a listener has to fetch the first values itself.
        Changed?.Invoke();
    }

    /// <summary>Skips what is left of a movement.</summary>
    public void ResetToDefault() => Layers.Snap();

    protected override void OnUpdate() => Layers.Step(Stage.Time.Delta);
}
