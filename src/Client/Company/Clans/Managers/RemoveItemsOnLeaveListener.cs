/*
 * Compares the player's clan state before and after each change, and removes the stacks listed in
 * the clan system's description when membership ends. It listens from construction until Dispose.
 */
using Murvel.Model.Characters;
using Murvel.Model.Company;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Data;

namespace Murvel.Client.Company;

/// <summary>Takes away what only members of a clan may have, once the player is none any more.</summary>
public sealed class RemoveItemsOnLeaveListener
{
    private readonly World _world;
    private PlayerClanState _oldState;

    public RemoveItemsOnLeaveListener(World world)
    {
        (_world, _oldState) = (world, world.Player.Clan.State);
        Own.OnStateChange += HandleStateChange;
    }

    private ClanPlayerModel Own => _world.Player.Clan;

    public void Dispose() => Own.OnStateChange -= HandleStateChange;

    private void HandleStateChange()
    {
        // Only the direct step from InClan to NoClan counts, so a join request that is withdrawn
        // or declined takes nothing away.
        if ((_oldState, Own.State) == (PlayerClanState.InClan, PlayerClanState.NoClan))
            InventoriesHelper.RemoveStacksEverywhere(_world, [.. _world.References.ClanSystemDescription.StacksToRemoveOnLeave]);
        _oldState = Own.State;
    }
}
