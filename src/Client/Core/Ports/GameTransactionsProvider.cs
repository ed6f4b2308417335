/*
 * Passes both questions on to one counter, which is made with the provider and kept for its whole
 * life.
 */
using Murvel.Client.Shop;
using Murvel.Model.Core;

namespace Murvel.Client.Core;

/// <summary>Tells the rules whether the player has ever paid.</summary>
public sealed class GameTransactionsProvider(GameManager manager) : TransactionsProvider
{
    private readonly TransactionsCounter _counter = new(manager);

    public override int GetTransactionsCountAtDeviceAccountLevel() => _counter.GetTransactionsCountAtDeviceAccountLevel();

    public override bool IsPlayerPayer() => _counter.IsPlayerPayer();
}
