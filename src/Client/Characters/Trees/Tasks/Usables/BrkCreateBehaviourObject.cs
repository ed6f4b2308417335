/*
 * Creates a decor object through the location controller and stores it as a use target, or null if
 * it is not one.
 */
using System.Numerics;
using Murvel.Client.Places;
using Murvel.Model.Core;
using Murvel.Platform.Behaviors;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Characters;

/// <summary>Creates a decor object, and stores it if it can be used.</summary>
public sealed class BrkCreateBehaviourObject : SimpleAction
{
    public SharedString objectId = new();
    public SharedVector3 position = new();
    public SharedVector3 rotation = new();
    public bool useLookAt;
    public SharedVector3 lookAt = new();
    public SharedBrkUseTargetVariable storeResult = new();

    protected override void Apply()
    {
        // The computed angles overwrite the shared rotation variable, without the half turn added
        // below.
        if (useLookAt)
            rotation.Value = position.Value.LookAtHelper(lookAt.Value);
        // The half turn about Y applies to given and computed angles alike: a Y of 90 is passed on
        // as 270.
        var turned = Euler.ToRotation(rotation.Value + new Vector3(0, 180, 0));
        storeResult.Unwrap =
            Context.LocationController.CreateLocationDecorObject(objectId.Text(), position.Value, turned) as IUseTargetController;
        // This only warns: a use target of another type stays stored.
        if (storeResult.Unwrap is not BehaviourObjectController)
        {
            GameLog.Warning(
                $"{Context.BehaviorTreeId}: warning. BrkCreateBehaviourObject created object is not BehaviourObject. "
                + $"Object {objectId.Text()} is {storeResult.Unwrap?.GetType()}");
        }
    }
}
