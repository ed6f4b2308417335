/*
 * Switches a scene object on or off for a state, and can take over the object's present setting
 * instead.
 */
using Murvel.Platform.Objects;

namespace Murvel.Client.Interface;

/// <summary>Shows an object in some states.</summary>
public sealed class StateSceneObject : StateElement<SceneObject, StateSceneObjectInfo>;

public sealed class StateSceneObjectInfo : StateInfo<SceneObject>
{
    /// <summary>
    /// A template that leaves this out shows the object.
    /// </summary>
    public bool Active { get; set; } = true;

    public override void Apply(SceneObject target) => target.SetActive(Active);

    public override void Take(SceneObject target) => Active = target.ActiveSelf;
}
