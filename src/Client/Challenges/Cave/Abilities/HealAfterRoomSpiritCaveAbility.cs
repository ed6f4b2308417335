/*
 * Heals the player by a share of maximum health whenever a room is completed; the share is asked
 * of the model at that moment, not when the ability is built.
 */
using Murvel.Client.Places;
using Murvel.Model.Challenges;
using Murvel.Model.Core;
using Murvel.Shared.Factories;

namespace Murvel.Client.Challenges;

/// <summary>Each room that is won restores some health.</summary>
[TypeKey<SpiritCaveAbility>("heal_after_room")]
public sealed class HealAfterRoomSpiritCaveAbility : SpiritCaveAbility
{
    public HealAfterRoomSpiritCaveAbility(BattleController battle, HealAfterRoomSpiritCaveAbilityModel model) : base(battle, model) =>
        Listen(Player.SpiritCaveModel, nameof(SpiritCaveModel.OnRoomComplete), () => HealBy(model.GetHealAmount()));
}
