/*
 * Sums the damage of matching hits in a field and adds 1 when the sum reaches the described
 * amount. A hit matches by its weapon and by the kind of its target. Entering a location throws an
 * unfinished sum away, so it cannot be gathered over several visits.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Pets;
using Murvel.Model.Places;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Counts how often one weapon dealt an amount of damage to one kind of creature within one stay in a location.</summary>
[TypeKey<AchievementSubjectModel>("deal_sum_damage")]
public sealed class DealSumDamageAchievementSubjectModel(
    DealSumDamageAchievementSubjectDescription description, AchievementSubjectData data, World world)
    : AchievementSubjectModel<DealSumDamageAchievementSubjectDescription>(description, data, world)
{
    /// <summary>
    /// Held only in this object: nothing here writes it to the subject's data, so a new instance
    /// starts from 0.
    /// </summary>
    private int _sum;

    protected override void OnSubscribe(WorldEventBus bus)
    {
        bus.OnPlayerDealDamage += OnPlayerDealDamage;
        bus.OnEnterLocation += OnEnterLocation;
    }

    protected override void OnUnsubscribe(WorldEventBus bus)
    {
        bus.OnPlayerDealDamage -= OnPlayerDealDamage;
        bus.OnEnterLocation -= OnEnterLocation;
    }

    private void OnEnterLocation(LocationModel location) => _sum = 0;

    private void OnPlayerDealDamage(CharacterModel? target, int damage, WeaponDescription? weapon, bool isMiss)
    {
        // Without a weapon or a target the id is null and the hit drops out.
        if (weapon?.Id != Description.WeaponId || target?.AvatarDescription.Id != Description.AvatarId)
            return;
        // The order matters: || stops at the first true, so the sum grows only when the filter
        // lets the target through.
        if (WeaponFilter.CheckTargetDurabilityNoLoss(target) || (_sum += damage) < Description.DealSumDamageOnLocation)
            return;
        // The surplus is dropped: with 100 needed, hits of 60 and 70 make 130, count once and
        // leave 0, not 30. A single hit of 250 also counts once.
        _sum = 0;
        Add(1);
    }
}

/// <summary>The keys of <see cref="DealSumDamageAchievementSubjectModel"/>.</summary>
[TypeKey<AchievementSubjectDescription>("deal_sum_damage")]
public sealed class DealSumDamageAchievementSubjectDescription(string id, RawNode node) : AchievementSubjectDescription(id, node)
{
    public string AvatarId { get; } = node.GetId<AvatarDescription>("avatar_id");

    public string WeaponId { get; } = node.GetId<WeaponDescription>("weapon_id");

    public int DealSumDamageOnLocation { get; } = node.GetInt("deal_sum_damage_on_location");
}
