using Murvel.Model.Home;

namespace Murvel.Client.Home;

/// <summary>A decoration that the player switches on and off.</summary>
public class DecorationWithStateBuildingController : BuildingController
{
    public override string ControllerTag => "decoration_with_state";

    protected bool IsStateActive => Model is DecorationWithStateBuildingModel { IsStateActive: true };

    public virtual void ProcessInteraction() => ((DecorationWithStateBuildingModel)Building).SwitchState();

    protected override void OnAttach() => InitState();

    protected override void OnEnable()
    {
        base.OnEnable();
        if (IsAttached)
            InitState();
    }

    /// <summary>Shows the stored state, without the way there.</summary>
    protected virtual void InitState()
    {
    }
}
