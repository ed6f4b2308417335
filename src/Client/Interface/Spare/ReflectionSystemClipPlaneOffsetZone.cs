/*
 * Finds a ReflectionSystem once on creation and writes NewClipPlaneOffset to it when a character's
 * collider enters. Leaving does nothing, so the height stays until something else sets it.
 */
using Murvel.Client.Characters;
using Murvel.Platform.Objects;
using Murvel.Platform.Physics;
using Murvel.Platform.Stages;

namespace Murvel.Client.Interface;

/// <summary>Moves the mirror to another height when a character walks in: for waters on several levels.</summary>
public sealed class ReflectionSystemClipPlaneOffsetZone : Component, ITriggerListener
{
    private ReflectionSystem? _reflectionSystem;

    public float NewClipPlaneOffset { get; set; }

    public void OnTriggerEnter(Collider other)
    {
        // The container is looked for on the parent of the collider's object, not on that object
        // itself.
        if (_reflectionSystem is null)
            Stage.Log.Error("Reference to reflection system is not provided!", this);
        else if (other.Owner.Parent?.Get<CharacterContainer>() is not null)
            _reflectionSystem.ClipPlaneOffset = NewClipPlaneOffset;
    }

    public void OnTriggerExit(Collider other)
    {
    }

    protected override void OnCreate() =>
        _reflectionSystem = Owner.Scene.Roots.SelectMany(static root => root.Down<ReflectionSystem>(inactive: true)).FirstOrDefault();
}
