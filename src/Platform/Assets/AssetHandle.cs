using Murvel.Platform.Routines;

namespace Murvel.Platform.Assets;

/// <summary>One load of an asset, to be released once. Content is local, so a load is over as soon as it was asked for.</summary>
public abstract class AssetHandle : IOperation
{
    private protected AssetHandle(AssetStore store, string address)
    {
        Store = store;
        Address = address;
    }

    public string Address { get; }

    /// <summary>Not released yet.</summary>
    public bool IsValid { get; private set; } = true;

    public abstract AssetStatus Status { get; }

    /// <summary>How much is loaded, 0 to 1.</summary>
    public float Fraction => IsDone ? 1 : 0;

    public bool IsDone => Status != AssetStatus.Running;

    private protected AssetStore Store { get; }

    /// <summary>A second release is a mistake: it is logged and changes nothing.</summary>
    public void Release()
    {
        if (!IsValid)
        {
            Store.ReportDoubleRelease(this);
            return;
        }
        GiveBack();
        IsValid = false;
    }

    private protected abstract void GiveBack();

    internal abstract void Deliver();
}
