/*
 * Turns a set of abilities into a row of icons and a tooltip. Each Setup overload ends in the one
 * that takes levels by id, which stores the known abilities in a list; the icons are drawn from
 * that list at once, and GetTooltipModel reads it later. Init must come first, since the known
 * abilities are looked up through the manager.
 */
using System.Globalization;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Challenges;
using Murvel.Model.Interface;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Challenges;

/// <summary>A few of the spirit cave's abilities by their icons; the tooltip tells of all.</summary>
public sealed class SpiritCaveLadderAbilitiesLine : ControllerBase, ITooltipInfoProvider
{
    [Authored] private Text? _title;
    [Authored] private Image[] _icons;

    private GameManager _manager = null!;
    private List<SpiritCaveAbilityTooltipItemModel> _abilities = [];

    public void Init(GameManager manager) => _manager = manager;

    public void Setup(SpiritCaveLadderPromotionViewDescription.IncreaseAbilitiesDamageDescription? damageAbilities)
    {
        // Without a description the title reads 0.0 and the empty list below hides the line.
        _title?.SetLocalizedText("ui_cave_promotion_ability_damage".ToLocalized(Format(damageAbilities?.Amount ?? 0)));
        Setup(damageAbilities?.Abilities ?? []);
    }

    /// <summary>
    /// Plain abilities are shown at level 1. Ids must be unique, as ToDictionary throws on a
    /// duplicate.
    /// </summary>
    public void Setup(List<SpiritCaveAbilityDescription> abilities) => Setup(abilities.ToDictionary(static one => one.Id, static _ => 1));

    /// <param name="levels">By the ability's id. Those that this version doesn't know are left out.</param>
    public void Setup(IReadOnlyDictionary<string, int> levels)
    {
        var known = _manager.RunningWorld.References.SpiritCaveAbilities;
        // This filter also guarantees that the lookup by id for the icons finds its entry.
        _abilities = [.. from pair in levels where known.ContainsKey(pair.Key)
            select new SpiritCaveAbilityTooltipItemModel(pair.Key, pair.Value)];
        Owner.SetActive(_abilities.Count > 0);
        // Runs over the icon slots, not the abilities: with 3 slots, 5 abilities show the first 3,
        // while 2 abilities leave the third slot with no sprite.
        for (var i = 0; i < _icons.Length; i++)
            _icons[i].ShowSprite(i < _abilities.Count ? known[_abilities[i].AbilityId].GetIcon(_abilities[i].Level) : null);
    }

    public ITooltipModel? GetTooltipModel()
    {
        var model = new StatusBarTooltipModel();
        model.SpiritCaveAbilities.AddRange(_abilities);
        return _abilities.Count > 0 ? model : null;
    }

    /// <summary>
    /// One decimal and a point in any locale: 12 becomes 12.0.
    /// </summary>
    internal static string Format(float amount) => amount.ToString("0.0", CultureInfo.InvariantCulture);
}
