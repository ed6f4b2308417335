using Murvel.Platform.Templates;

namespace Murvel.Client.Core;

/// <summary>
/// Base of things that are lent by the game's object cache. <see cref="Dispose"/> gives them back, once; the next owner
/// initialises them anew.
/// </summary>
public abstract class PoolItemController : ControllerBase
{
    [NotAuthored]
    public bool IsInited { get; private set; }

    /// <summary>Given back since it was last initialised.</summary>
    [NotAuthored]
    public bool IsDisposed { get; private set; }

    /// <summary>None while it isn't in use.</summary>
    [NotAuthored]
    protected GameManager? Manager { get; private set; }

    /// <summary>Derived classes let go of what they hold, then call this.</summary>
    public virtual void Dispose()
    {
        if (!IsInited)
            return;
        IsInited = false;
        EndListening();
        Manager!.CacheManager.Release(this);
        Manager = null;
        IsDisposed = true;
    }

    /// <summary>Makes it fit for the next owner.</summary>
    public virtual void Prepare()
    {
    }

    protected void InnerInit(GameManager manager)
    {
        Manager = manager;
        IsInited = true;
        IsDisposed = false;
    }
}
