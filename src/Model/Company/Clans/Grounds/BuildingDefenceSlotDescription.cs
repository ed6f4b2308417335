using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Shared.Formulas;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Company;

/// <summary>A place at a clan building for a defender, whose type is "melee" or "range".</summary>
public sealed class BuildingDefenceSlotDescription(string id, RawNode node, References references) : TypedDescription(id, node)
{
    public string Name { get; } = node.GetTerm("name");

    /// <summary>What the slot adds to its defender.</summary>
    public IReadOnlyDictionary<string, float> Stats { get; } = node.GetNode("stats").ToStatValues();

    /// <summary>Of the weapons that its defender may have.</summary>
    public IReadOnlyList<string> WeaponTags { get; } = node.GetStringList("weapon_tags");

    /// <summary>How the defender acts against a player of another clan.</summary>
    public BehaviourDescription Behaviour { get; } = references.Behaviours[node.GetString("behaviour_id")];

    public string BehaviourRelationId { get; } = node.GetString("behaviour_relation_id");

    public bool IsMelee => Type == "melee";

    public bool IsRange => Type == "range";

    /// <summary>Adds items to a defender's food. One that is partly used up counts as a whole one, and goes on from where it stood.</summary>
    public static (int Amount, double LastTs) CalculateFuel(
        int stackAmount, int stackMaxAmount, float secondsPerFuel, int freeTime, double tsNow, int amount, double lastTs, double assignTs)
    {
        var left = ClanSharedFormulas.GetDefenceSlotFuelAmount(tsNow, lastTs, assignTs, amount, secondsPerFuel, freeTime);
        var secondsInOpenItem = (left - MathF.Truncate(left)) * secondsPerFuel;
        return (
            Math.Min((int)MathF.Ceiling(left) + stackAmount, stackMaxAmount),
            secondsInOpenItem > 0 ? tsNow - (secondsPerFuel - secondsInOpenItem) : tsNow);
    }
}
