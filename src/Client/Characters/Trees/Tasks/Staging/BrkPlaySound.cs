/*
 * Passes a sound to the sound manager with both a transform to follow and a fixed position. It
 * does not wait for the sound to end.
 */
using Murvel.Client.Interface;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Plays a sound, at a character or a point if it is spatial.</summary>
public sealed class BrkPlaySound : InstantAction
{
    public SharedString soundId = new();
    public SharedBool is3d = new();
    public SharedBool loop = new();
    public SoundType SoundType;
    public SharedFloat volume = new() { Value = 1 };
    public SharedBrkCharacterModelVariable characterTarget = new();
    public SharedVector3 positionTarget = new();

    protected override bool Try()
    {
        if (soundId.IsEmpty())
            return false;
        // Without a character or its controller this is null, which does not fail the task;
        // positionTarget is passed either way.
        var follow = Context.ControllerOf(characterTarget.Unwrap)?.Transform;
        Context.GameManager.SoundManager.PlaySound(
            soundId.Text(), follow, is3d.Value, immediate: false, SoundType, positionTarget.Value, loop.Value, volume.Value);
        return true;
    }
}
