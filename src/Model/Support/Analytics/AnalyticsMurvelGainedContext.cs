/*
 * Gathers the fields of one murvel_gained event. A From method fixes the source, UpdatePetFields
 * describes the pet, and the other updates tell how it was obtained; CollectAfFields then writes
 * what is set into the caller's map. UpdatePetFields shares no property with the others, so it can
 * run before or after them. The others overlap in SubSource or Wave, where the last call wins. A
 * property that was never set is null and its field is left out, while an empty string is written.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Pets;
using Murvel.Model.Shop;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Support;

/// <summary>The event of a new pet. Each update returns the context, so that calls chain.</summary>
public sealed class AnalyticsMurvelGainedContext(string source)
{
    public string EventName => "murvel_gained";

    public string? Resource { get; private set; }
    public string Source { get; } = source;
    public string? SubSource { get; private set; }
    public string? SubVia { get; private set; }
    public string? PetId { get; private set; }
    public string? PetLevel { get; private set; }
    public string? PetType { get; private set; }
    public string? PetGender { get; private set; }
    public string? PetPerks { get; private set; }
    public string? HitPointLost { get; private set; }
    public string? PetHitPointLost { get; private set; }
    public string? Count { get; private set; }
    public string? Wave { get; private set; }
    public string? Round { get; private set; }

    public static AnalyticsMurvelGainedContext FromPetAnalytics() => new("");

    public static AnalyticsMurvelGainedContext FromCatch() => new("caught");

    public static AnalyticsMurvelGainedContext FromTutorialInitial() => new("initial");

    public static AnalyticsMurvelGainedContext FromIncubation() => new("incubation");

    public static AnalyticsMurvelGainedContext FromShop(string source) => new(source);

    /// <summary>The perks that are shown to the player, with their values, as a JSON list; empty without any.</summary>
    public static string GetDisplayPerksAnalyticsContextString(CharacterModel character)
    {
        // The invariant culture keeps a numeric value the same under every locale. Two perks give
        // a text such as ["speed 5","armor 3"].
        var perks = character.Perks.DisplayPerks.Select(perk => FormattableString.Invariant($"\"{perk.Id} {perk.GetDisplayValue()}\""));
        return string.Join(',', perks) is { Length: > 0 } entries ? $"[{entries}]" : "";
    }

    public AnalyticsMurvelGainedContext UpdateCaughtStackFields(IInventoryStack stack)
    {
        SubSource = stack.GetDescription().Id;
        return this;
    }

    /// <summary>
    /// Describes the fight before the catch from the target's own statistics: the damage by the
    /// player's character and, apart from it, the sum over the pets in the pocket.
    /// </summary>
    public AnalyticsMurvelGainedContext UpdateCaughtTargetFields(CharacterModel target, World world)
    {
        HitPointLost = DamageBy(world.Player.Character).ToStringLookup();
        PetHitPointLost = world.Player.Pets.PetPocket.Pocket.Sum(pet => DamageBy(pet.CharacterModel)).ToStringLookup();
        Count = target.Statistics.CatchAttemptCounter.ToStringLookup();
        // The chance as a whole percentage: adding 0.5 before the cast, which cuts off the
        // fraction, rounds to the nearest. 0.256 becomes 26.1 and then 26; 0.258 becomes 26.3 and
        // also 26.
        Wave = ((int)(target.Statistics.CatchChance * 100 + 0.5f)).ToStringLookup();
        return this;

        // An attacker without a record against the target counts as 0 damage, so the sum over the
        // pets needs no check.
        int DamageBy(CharacterModel attacker) => attacker.Statistics.RelationStatisticTo(target)?.TotalDamage ?? 0;
    }

    public AnalyticsMurvelGainedContext UpdateTutorialInitialFields() => UpdateUncaughtFields("initial");

    public AnalyticsMurvelGainedContext UpdateShopFields(ShopV2PackDescription pack) =>
        UpdateUncaughtFields(pack.TrackAnalyticsAsFbo ? "fbo" : pack.GetAnalyticsSubSource());

    public AnalyticsMurvelGainedContext UpdateMergeFields(PetModel from) => UpdateUncaughtFields(from.ProtoPetDescription.Id);

    /// <summary>
    /// Wave takes the chance as it is passed, without the scaling that a catch applies. The damage
    /// fields and Count aren't touched, so they stay out of the event unless another update has set
    /// them.
    /// </summary>
    public AnalyticsMurvelGainedContext UpdateEggFields(PetEggDescription egg, int chance)
    {
        SubSource = egg.Id;
        Wave = chance.ToStringLookup();
        return this;
    }

    /// <summary>
    /// Gender comes from the creation arguments and is sent as the number of its enum value. Round
    /// is the pet counter as it stands at the call, so it matters whether the new pet has been
    /// counted by then.
    /// </summary>
    public AnalyticsMurvelGainedContext UpdatePetFields(PetModel pet, PetCreationArgs args, World world)
    {
        Resource = pet.ProtoPetDescription.Id;
        PetId = pet.PetInstanceId;
        PetType = AnalyticsMurvelStatusContext.GetPetType(pet);
        PetLevel = pet.Level.ToStringLookup();
        PetGender = ((int)args.gender).ToStringLookup();
        PetPerks = GetDisplayPerksAnalyticsContextString(pet.CharacterModel);
        Round = world.Player.Pets.Pets.GetPetCounter().ToStringLookup();
        SubVia = pet.GetRating().Id;
        return this;
    }

    public Dictionary<string, string> CollectAfFields(Dictionary<string, string> data) => data.AddFields(
        ("resource", Resource), ("source", Source), ("sub_source", SubSource), ("sub_via", SubVia), ("pet_id", PetId),
        ("pet_level", PetLevel), ("pet_type", PetType), ("pet_gender", PetGender), ("pet_perks", PetPerks),
        ("hit_point_lost", HitPointLost), ("pet_hit_point_lost", PetHitPointLost), ("count", Count), ("wave", Wave), ("round", Round));

    /// <summary>
    /// Shared by the ways that involve no fight. The empty strings keep the four catch fields in
    /// the event, where null would remove them.
    /// </summary>
    private AnalyticsMurvelGainedContext UpdateUncaughtFields(string subSource)
    {
        SubSource = subSource;
        HitPointLost = PetHitPointLost = Count = Wave = "";
        return this;
    }
}
