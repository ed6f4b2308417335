/*
 * Wraps the saved data of one crate: position and rotation are read from it and written to it
 * directly, so moves reach the save. Whether the crate is taken or removed is kept only here.
 * SetTakeStatus and Remove raise Changed themselves, but SetPosition and SetRotation leave that to
 * the caller, through RaiseChangeEvent.
 */
using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>A crate that a character can pick up, carry and put down.</summary>
public sealed class DragboxObjectModel(DragboxObjectDescription description, string instanceId, DragboxObjectData data)
    : LocationObjectModel(instanceId, data)
{
    public event Action? Changed;

    public DragboxObjectDescription Description { get; } = description;

    public bool IsTaken { get; private set; }

    public bool IsRemoved { get; private set; }

    public Vector3 Position => data.Position.GetVector3();

    /// <summary>Euler angles in degrees.</summary>
    public Vector3 Rotation => data.Rotation.GetVector3();

    /// <summary>
    /// Looks only at the character, not at whether this crate is already taken.
    /// </summary>
    public static bool CanTake(CharacterModel character) => !character.States.Dragbox.Activated;

    public void SetPosition(Vector3 position) => data.Position = position.GetVector3Data();

    public void SetRotation(Vector3 rotation) => data.Rotation = rotation.GetVector3Data();

    public void SetTakeStatus(bool isTake)
    {
        IsTaken = isTake;
        RaiseChangeEvent();
    }

    /// <summary>
    /// Sets a flag and tells listeners; it is LocationDragboxObjects that drops a crate from
    /// location and save.
    /// </summary>
    public void Remove()
    {
        IsRemoved = true;
        RaiseChangeEvent();
    }

    public void RaiseChangeEvent() => Changed?.Invoke();
}
