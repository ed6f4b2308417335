/*
 * Splits the content node of clan assaults into typed parts, one for each child node, built when
 * the object is constructed. ClanPvPModel takes places and durations from Assault, and
 * ClanPvPMerger takes the avatar for corpses from DefenceSlot. Only the informer's part needs the
 * references, to look up the coins of its prices.
 */
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Company;

/// <summary>The rules and texts of assaults between clans.</summary>
public sealed class ClanPvPDescription(RawNode node, References references)
{
    public ClanPvPAssaultDescription Assault { get; } = new(node.GetNode("assault"));

    public ClanPvPNightDebuffDescription NightDebuff { get; } = new(node.GetNode("night_debuff"));

    public ClanPvPCounterAttackDescription CounterAttack { get; } = new(node.GetNode("counter_attack"));

    public ClanPvPDefenceSlotDescription DefenceSlot { get; } = new(node.GetNode("defence_slot"));

    public ClanPvPSafeStealDescription SafeSteal { get; } = new(node.GetNode("safe_steal"));

    public ClanPvPInformerDescription Informer { get; } = new(node.GetNode("informer"), references);

    public ClanPvPChallengeDescription Challenge { get; } = new(node.GetNode("challenge"));

    public ClanPvPReplayLogDescription ReplayLog { get; } = new(node.GetNode("replay_log"));
}
