namespace Murvel.Platform.Assets;

/// <summary>One load of an asset of type <typeparamref name="T"/>.</summary>
public sealed class AssetHandle<T> : AssetHandle where T : class
{
    private readonly T? _result;
    private readonly Action<T>? _giveBack;
    private Action<AssetHandle<T>>? _waiting;

    internal AssetHandle(AssetStore store, string address, T? result, Action<T>? giveBack = null)
        : base(store, address)
    {
        _result = result;
        _giveBack = giveBack;
    }

    /// <summary>
    /// Raised once for each subscriber, in the frame's asset step and never while it subscribes, so what it needs can still be
    /// recorded after the subscription. A released handle raises nothing.
    /// </summary>
    public event Action<AssetHandle<T>> Completed
    {
        add
        {
            if (_waiting is null)
                Store.Deliveries.Add(this);
            _waiting += value;
        }
        remove => _waiting -= value;
    }

    public override AssetStatus Status => _result is null ? AssetStatus.Failed : AssetStatus.Succeeded;

    /// <summary>Null after a failure.</summary>
    public T? Result => IsValid ? _result : null;

    /// <summary>Loads to the end, if need be, and gives the result.</summary>
    public T? Wait() => Result;

    private protected override void GiveBack()
    {
        if (_result is not null)
            _giveBack?.Invoke(_result);
    }

    internal override void Deliver()
    {
        var waiting = _waiting;
        _waiting = null;
        if (IsValid)
            waiting?.Invoke(this);
    }
}
