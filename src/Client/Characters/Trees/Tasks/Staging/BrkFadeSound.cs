/*
 * Asks the sound manager to bring the sound with this id to targetVolume over targetTime.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Lets a playing sound grow or fade.</summary>
public sealed class BrkFadeSound : InstantAction
{
    public SharedString soundId = new();
    public SharedFloat targetVolume = new();
    public SharedFloat targetTime = new();

    protected override bool Try()
    {
        // Without an id there is nothing to fade, so the task fails.
        if (soundId.IsEmpty())
            return false;
        Context.GameManager.SoundManager.FadeSound(soundId.Text(), targetVolume.Value, targetTime.Value);
        return true;
    }
}
