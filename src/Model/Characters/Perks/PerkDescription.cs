/*
 * Reads a perk's settings and offers them for both play and display. The constructor fills exactly
 * one of PerkAbilityDescription and ValueDescription, and the other members tell the two kinds of
 * perk apart by which is null. Value hides that difference from callers, RollPerkUse works only
 * for abilities, and GetFormattedDescription picks the numbers that go into the translated text.
 */
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;
using Murvel.Shared.Serialization;
using Version = Murvel.Shared.Versions.Version;

namespace Murvel.Model.Characters;

/// <summary>A bonus that a character, usually a pet, carries: either a plain value, or an ability with a chance and a duration.</summary>
public sealed class PerkDescription : Description
{
    public PerkDescription(string id, RawNode node, References references)
        : base(id)
    {
        node.Require(Version.TryParse(node.GetString("version"), out var version), "version", "expected a version such as 1.0.0");
        Version = version;
        Type = node.GetEnumStrict<PerkType>("type");
        Permanent = node.GetBool("permanent");
        Name = node.GetTerm("name");
        Description = node.GetTerm("description");
        Icon = node.GetAddress("icon");
        Rarity = node.GetEnum<Rarity>("rarity");
        // Without the key, the number of targets is in effect unlimited.
        MaxTargets = node.GetInt("max_targets", int.MaxValue);
        Refresh = node.GetBool("refresh");
        IsPercent = node.GetBool("is_percent");
        WithoutFormatting = node.GetBool("without_formatting");
        Element = references.Elements.GetOptional(node, "element_id");
        AvatarRoles = references.AvatarRoles.GetAll(node, "avatar_role_ids");
        StatusEffectType = references.StatusEffectTypes.GetOptional(node, "status_effect_type");
        // Any variation other than "ability" is read as a plain value.
        if (node.GetString("variation") == "ability")
            PerkAbilityDescription = new PerkAbilityDescription(node);
        else
            ValueDescription = new PerkValueDescription(node);
    }

    public Version Version { get; }
    public PerkType Type { get; }

    /// <summary>A permanent perk works like any other but is not shown.</summary>
    public bool Permanent { get; }

    /// <summary>
    /// CharacterPerks puts only perks for which this is true on its display list; the others still
    /// apply.
    /// </summary>
    public bool NeedShow => !Permanent;
    public string Name { get; }
    public string Description { get; }
    public string Icon { get; }
    public Rarity Rarity { get; }

    /// <summary>How many characters a taunt can hold at once.</summary>
    public int MaxTargets { get; }

    /// <summary>Whether a taunt can be renewed while it lasts, and without a cooldown.</summary>
    public bool Refresh { get; }

    public bool IsPercent { get; }
    public bool WithoutFormatting { get; }
    /// <summary>
    /// CharacterPerks skips an element resistance perk when this is null.
    /// </summary>
    public ElementDescription? Element { get; }
    public IReadOnlyList<AvatarRoleDescription> AvatarRoles { get; }
    public StatusEffectTypeDescription? StatusEffectType { get; }
    public PerkAbilityDescription? PerkAbilityDescription { get; }
    public PerkValueDescription? ValueDescription { get; }
    /// <summary>
    /// A raw share or amount for calculations; texts take GetDisplayValue instead.
    /// </summary>
    public float Value => ValueDescription?.Value ?? PerkAbilityDescription?.Value ?? 0;

    /// <summary>
    /// A plain value perk fails without drawing a random number. For an ability each call draws
    /// anew: with a chance of 0.25, a draw of 0.2 succeeds and 0.3 fails.
    /// </summary>
    public bool RollPerkUse(World world) => PerkAbilityDescription is { } ability && world.Randoms.EngineValue() <= ability.Chance;

    public float GetDisplayValue() => ForDisplay(Value);
    public float GetDisplayMaxValue() => ForDisplay(PerkAbilityDescription?.MaxValue ?? 0);
    public float GetDisplayValue2() => ForDisplay(ValueDescription?.Value2 ?? 0);

    public string GetFormattedDescription(World world)
    {
        var text = world.Providers.Localization.GetTranslation(Description);
        if (WithoutFormatting)
            return text;

        var value = GetDisplayValue();
        // The first matching case wins, so the one with both flags must stand before those with a
        // single flag. The order of arguments has to match the placeholders in the translations:
        // chance comes before the value, but duration and maximum come after it. FormatChance has
        // no effect when one of the other two flags is set.
        return PerkAbilityDescription switch
        {
            { FormatDuration: true, FormatMaxValue: true } ability => text.SafeFormat(value, ability.Duration, GetDisplayMaxValue()),
            { FormatDuration: true } ability => text.SafeFormat(value, ability.Duration),
            { FormatMaxValue: true } => text.SafeFormat(value, GetDisplayMaxValue()),
            { FormatChance: true } ability => text.SafeFormat(ToPercent(ability.Chance), value),
            null when ValueDescription is { FormatValue2: true } => text.SafeFormat(value, GetDisplayValue2()),
            _ => text.SafeFormat(value),
        };
    }

    // Rounded, or 0.15 would be shown as 15.000001.
    private static float ToPercent(float share) => MathF.Round(share * 100, 3);

    /// <summary>
    /// With IsPercent 0.15 becomes 15; otherwise 40 stays 40. Durations don't pass through here,
    /// and a chance is turned into percent whatever IsPercent says.
    /// </summary>
    private float ForDisplay(float value) => IsPercent ? ToPercent(value) : value;
}
