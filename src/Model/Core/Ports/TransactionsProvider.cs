namespace Murvel.Model.Core;

/// <summary>The port to what the player has paid for.</summary>
public abstract class TransactionsProvider
{
    public virtual int GetTransactionsCountAtDeviceAccountLevel() => 0;

    public virtual bool IsPlayerPayer() => false;
}

public sealed class DummyTransactionsProvider : TransactionsProvider;
