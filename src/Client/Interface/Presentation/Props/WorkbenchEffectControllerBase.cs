namespace Murvel.Client.Interface;

/// <summary>A part of a workbench that shows that it works. Once its motion has settled it costs nothing.</summary>
public abstract class WorkbenchEffectControllerBase : AnimatedProp
{
    protected bool Active { get; private set; }

    public virtual void Init()
    {
    }

    public virtual void Activate(bool active) => (Active, Enabled) = (active, true);

    public void Dispose() => Rest();

    /// <summary>No more ticks until it is activated or deactivated again.</summary>
    protected void Rest() => Enabled = false;
}
