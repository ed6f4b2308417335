/*
 * Draws health as shares on a main bar, a trailing layer and a regeneration bar. UpdateState sets
 * everything directly, UpdateHealth animates a change, and OnUpdate moves that animation on. Both
 * updates store the shares they drew, so that the next health event can be compared with them.
 */
using Murvel.Client.Core;
using Murvel.Client.Items;
using Murvel.Model.Characters;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Draws a marker's health bar, with the character's name, element and fight class.</summary>
public sealed class CharacterMarkerHealthBarElementController : ControllerBase
{
    [Authored] private Image _bar;
    [Authored] private Image _regenBar;
    [Authored] private Image _barBack;
    [Authored] private Color _damageColor;
    [Authored] private Color _healColor;
    [Authored] private Image _fightClassIcon;
    [Authored] private Image _elementIcon;
    [Authored] private Text _name;

    private HealthShares _shown;

    /// <summary>
    /// Made on first use, as a field initialiser can't read the authored fields it needs.
    /// </summary>
    private TrailingBar Layers => field ??= new TrailingBar(_bar, _barBack, _damageColor, _healColor);

    public void UpdateState(CharacterModel model, string name)
    {
        _shown = HealthShares.Of(model);
        Layers.Set(_shown.Current);
        _regenBar.FillAmount = _shown.Healed;
        _name.SetLocalizedText(name);
        _elementIcon.ShowSprite(model.AvatarDescription.Element?.IconRhombus);
        _fightClassIcon.ShowSprite(model.AvatarDescription.FightClass?.Sprite);
    }

    /// <summary>
    /// Leaves the name and icons alone; a change to those needs UpdateState.
    /// </summary>
    public void UpdateHealth(CharacterModel model)
    {
        var health = HealthShares.Of(model);
        // Going on with equal shares would start the animation for no change.
        if (health == _shown)
            return;
        _shown = health;
        Layers.Animate(health.Current, flashAgain: true);
        _regenBar.FillAmount = health.Healed;
    }

    protected override void OnUpdate() => Layers.Step(Stage.Time.Delta);
}
