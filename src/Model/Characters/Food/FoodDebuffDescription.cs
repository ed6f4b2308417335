using Murvel.Model.Core;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Characters;

/// <summary>Hunger or thirst: what happens, by level, when all slots of a tag have stayed empty for too long.</summary>
public sealed class FoodDebuffDescription(string id, RawNode node) : Description(id)
{
    private const int ValidatedLevels = 150;

    private readonly List<FoodDebuffModifierDescription> _modifiers =
        node.GetNodeList("modifiers").ConvertAll(modifier => new FoodDebuffModifierDescription(modifier));

    private readonly List<FoodDebuffPhraseDescription> _phrases =
        node.GetNodeList("phrases").ConvertAll(phrase => new FoodDebuffPhraseDescription(phrase));

    public string SlotTag { get; } = node.GetString("slot_tag");
    public bool IsDrink => SlotTag == FoodSlotDescription.DrinkTag;

    public FoodDebuffModifierDescription? GetModifier(int level) => _modifiers.Find(modifier => modifier.CheckLevel(level));

    public FoodDebuffPhraseDescription? GetRandomPhrase(int level, World world)
    {
        var candidates = _phrases.FindAll(phrase => phrase.CheckLevel(level));
        return candidates.Count == 0 ? null : candidates[world.Randoms.EngineRange(0, candidates.Count)];
    }

    /// <summary>Logs an error for every level that hasn't exactly one modifier.</summary>
    public void Validate()
    {
        for (var level = 0; level < ValidatedLevels; level++)
        {
            var count = _modifiers.Count(modifier => modifier.CheckLevel(level));
            if (count != 1)
                GameLog.Error($"{(count == 0 ? "No" : "Too many")} modifiers for slot \"{SlotTag}\" and level {level}");
        }
    }
}

/// <summary>A part of a debuff that holds for a range of levels.</summary>
public abstract class FoodDebuffLevelRange(RawNode node)
{
    public int MinLevel { get; } = node.GetInt("min_level");

    /// <summary>The first level after the range; below 1 the range has no end.</summary>
    public int MaxLevel { get; } = node.GetInt("max_level");

    public bool CheckLevel(int level) => level >= MinLevel && (MaxLevel < 1 || level < MaxLevel);
}

/// <summary>When a debuff begins and how hard it is. A factor of 0 or less means none.</summary>
public sealed class FoodDebuffModifierDescription(RawNode node) : FoodDebuffLevelRange(node)
{
    public bool Disabled { get; } = node.GetBool("disabled");

    /// <summary>Seconds for which every slot must have been empty.</summary>
    public double ActivationTime { get; } = node.GetDouble("activation_time");

    public float HealModifier { get; } = node.GetFloat("heal_modifier");
    public float DamageModifier { get; } = node.GetFloat("damage_modifier");
}

/// <summary>A complaint of the player's character, and the seconds until the next.</summary>
public sealed class FoodDebuffPhraseDescription(RawNode node) : FoodDebuffLevelRange(node)
{
    public float Delay { get; } = node.GetFloat("delay");
    public float DelayMax { get; } = node.GetFloat("delay_max");
    public string Text { get; } = node.GetTerm("text");
}
