using Murvel.Client.Places;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Stores the behaviour object that the tree runs on.</summary>
public sealed class BrkGetSelfBehaviourObject : SimpleAction
{
    public SharedBrkUseTargetVariable storeResult = new();

    protected override void Apply() => storeResult.Unwrap = Context.BehaviourObjectController;
}

/// <summary>Starts or stops collecting who enters and leaves.</summary>
public sealed class BrkBehObjEnableTriggerEvents : BehaviourObjectTask
{
    public bool enableEvents;

    protected override void Apply(BehaviourObjectController target) => target.EnableTriggerEvents(enableEvents);
}

/// <summary>Somebody has entered or left; each success takes one event.</summary>
public sealed class BrkHasZoneTriggerEvent : BrkConditional
{
    public SharedBrkUseTargetVariable owner = new();
    public SharedBrkCharacterModelVariable character = new();
    public SharedBool isEnter = new();

    protected override bool Holds()
    {
        if (owner.Unwrap is not BehaviourObjectController target || !target.HasScheduledZoneTriggerEvents(out var who, out var enter))
            return false;
        (character.Unwrap, isEnter.Value) = (who, enter);
        return true;
    }
}

/// <summary>The player is within the object's detection radius.</summary>
public sealed class BrkCheckBehObjDetectionTrigger : BrkConditional
{
    public SharedBrkUseTargetVariable behaviourObject = new();

    protected override bool Holds() => BehaviourObjectTask.Require(behaviourObject, this)?.CheckPlayerDetectionTrigger() == true;
}

/// <summary>Lets the object block the way, or not.</summary>
public sealed class BrkBehObjSwitchNavMesh : BehaviourObjectTask
{
    public SharedBool placed = new();
    public bool updateNavMesh;

    protected override void Apply(BehaviourObjectController target) => target.ChangeNavMeshPlaced(placed.Value, updateNavMesh);
}

/// <summary>Gives the object a box in which nobody may walk, or changes the one of that name.</summary>
public sealed class BrkBehObjSetNavMeshVolume : BehaviourObjectTask
{
    public string objectName = "";
    public SharedVector3 center = new();
    public SharedVector3 size = new();
    public SharedBool placed = new();
    public bool updateNavMesh;

    protected override void Apply(BehaviourObjectController target)
    {
        target.SetNavMeshVolume(objectName, center.Value, size.Value);
        target.ChangeNavMeshPlaced(placed.Value, updateNavMesh);
    }
}

/// <summary>Takes such a box away.</summary>
public sealed class BrkBehObjRemoveNavMeshVolume : BehaviourObjectTask
{
    public string objectName = "";
    public bool updateNavMesh;

    protected override void Apply(BehaviourObjectController target) => target.RemoveNavMeshVolume(objectName, updateNavMesh);
}
