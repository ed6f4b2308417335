using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Extensions;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Challenges;

/// <summary>A power that the player may choose for one run through the cave. Choosing it again raises its level.</summary>
[TypeFamily(typeof(string), typeof(RawNode), typeof(References))]
public abstract class SpiritCaveAbilityDescription(string id, RawNode node) : TypedDescription(id, node)
{
    private readonly string _description = node.GetTerm("description");
    private readonly string _upgradedDescription = node.GetTerm("upgraded_description");
    private readonly string _shortUpgradedDescription = node.GetTerm("short_upgrade_description");

    /// <summary>It is offered once all of these are at their highest level.</summary>
    public List<string> RequiredAbilities { get; } = node.GetIds<SpiritCaveAbilityDescription>("required_abilities");

    public string Icon { get; } = node.GetAddress("icon");
    public string UpgradedIcon { get; } = node.GetAddress("upgraded_icon");
    public string Name { get; } = node.GetTerm("name");

    /// <summary>The place in an offer for which it competes, by <see cref="Weight"/>.</summary>
    public string Slot { get; } = node.GetString("slot");

    public SpiritCaveAbilityRarity Rarity { get; } = node.GetEnum<SpiritCaveAbilityRarity>("rarity");
    public bool IsPercent { get; } = node.GetBool("is_percent");
    public float Weight { get; } = node.GetFloat("weight");
    public int MaxLevel { get; } = node.GetInt("max_level", 1);
    public int MinDivision { get; } = node.GetInt("min_division");

    /// <summary>Counted from 0.</summary>
    public int MinRoomNumber { get; } = node.GetInt("min_room_number");

    public SpiritCaveAbilityRarity GetRarity(int level) =>
        Rarity == SpiritCaveAbilityRarity.Uncommon && level > 1 ? SpiritCaveAbilityRarity.Rare : Rarity;

    public string GetIcon(int level) => level > 1 && UpgradedIcon != "" ? UpgradedIcon : Icon;

    public string GetDescriptionText(int level, World world) =>
        Translate(level > 1 ? _upgradedDescription : _description, GetNumbers(level, world), world);

    public string GetShortUpgradedDescriptionText(int level, World world) =>
        Translate(_shortUpgradedDescription, GetUpgradeNumbers(world), world);

    protected static int Percent(float share) => (int)(share * 100);

    /// <summary>A multiple of the run's reference damage.</summary>
    protected static int Scale(float multiple, World world) => (int)(multiple * world.Player.SpiritCaveModel.GetReferenceDamage());

    protected static int GetWeaponDamage(WeaponDescription weapon, World world) =>
        (int)BattleSystemFormulas.CalculateAttackerDamage(null, new CalculateDamageParameters(weapon), world);

    /// <summary>For the placeholders of its description.</summary>
    protected virtual object[] GetNumbers(int level, World world) => [];

    /// <summary>For those of the short text of an upgrade.</summary>
    protected virtual object[] GetUpgradeNumbers(World world) => [];

    private static string Translate(string term, object[] numbers, World world)
    {
        string text = world.Providers.Localization.GetTranslation(term);
        return numbers.Length == 0 ? text : text.SafeFormat(numbers);
    }
}
