/*
 * Mirrors the learned abilities as a row of icons and, for the status bar's tooltip, as a list of
 * items. OnInit decides whether the location allows the cave's abilities, and if so listens for
 * learning and resets. Both lead to Refresh, which takes the list anew and sets up an icon for
 * each entry.
 */
using Murvel.Client.Core;
using Murvel.Model.Challenges;
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>In the spirit cave, the abilities that the player has learned on this run.</summary>
public sealed class SpiritCaveAbilitiesStatusBar : BattleHudPart
{
    private readonly List<StatusBarSpiritCaveAbilityIcon> _items = [];

    [Authored] private StatusBarSpiritCaveAbilityIcon _prefab;

    /// <summary>
    /// GetTooltipItems reads this list, so it must stay in step with the icons; Refresh sets both.
    /// </summary>
    private IReadOnlyList<SpiritCaveAbilityModel> _learnedAbilities = [];

    public void GetTooltipItems(List<SpiritCaveAbilityTooltipItemModel> items) =>
        items.AddRange(_learnedAbilities.Select(
            static ability => new SpiritCaveAbilityTooltipItemModel(ability.Description.Id, ability.Level)));

    protected override void OnInit()
    {
        var cave = Player.SpiritCaveModel;
        SetWanted(cave.IsAllowedOnLocation(Battle.Location.Description));
        // Where the bar isn't active nothing is listened to, and the list stays empty, so the
        // tooltip gets no abilities.
        if (!Owner.ActiveSelf)
            return;
        Listen(cave.Abilities, nameof(cave.Abilities.OnAbilityLearned), Refresh);
        Listen(cave.Abilities, nameof(cave.Abilities.OnAbilitiesReset), () => Refresh(null));
        Refresh(null);
    }

    private void Refresh(SpiritCaveAbilityModel? justLearned)
    {
        _learnedAbilities = Player.SpiritCaveModel.Abilities.GetLearnedAbilities();
        _items.PreparePrefabsCountIfNeeded(_learnedAbilities.Count, _prefab, Owner);
        // Just the ability that was learned now plays its animation. At init and after a reset
        // justLearned is null, which matches no entry, so the icons appear quietly.
        for (var i = 0; i < _learnedAbilities.Count; i++)
            _items[i].Setup(_learnedAbilities[i].Description, _learnedAbilities[i].Level, _learnedAbilities[i] == justLearned);
        // Silent at init and on a reset, for the same reason.
        if (justLearned is not null)
            Manager.SoundManager.PlaySound(UiSounds.SpiritCave.AbilityAppearInStatusBar);
    }
}

/// <summary>One of those abilities.</summary>
public sealed class StatusBarSpiritCaveAbilityIcon : ControllerBase
{
    [Authored] private Image _icon;
    [Authored] private UiAnimator _animation;

    /// <summary>
    /// The picture depends on the level as well, so a raised level needs a new Setup.
    /// </summary>
    public void Setup(SpiritCaveAbilityDescription description, int level, bool playAnim)
    {
        _icon.Sprite = Stage.Assets.GetSprite(description.GetIcon(level));
        if (playAnim)
            _animation.Play("pop");
    }
}
