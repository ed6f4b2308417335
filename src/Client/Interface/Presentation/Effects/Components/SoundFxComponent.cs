/*
 * Picks a random sound at each spawn and plays it at once or from a routine that waits for _delay.
 */
using System.Collections;
using Murvel.Client.Core;
using Murvel.Platform.Audio;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>Plays one of some sounds at the spawn, or a little later.</summary>
public sealed class SoundFxComponent : FxComponent
{
    [Authored] private string[] _soundVariants = [];
    [Authored] private AudioSource? _customAudioSource;
    [Authored] private float _delay;

    public bool Is3d { get; set; } = true;

    public override void OnSpawn(GameManager? gameManager, FxObject fxObject)
    {
        base.OnSpawn(gameManager, fxObject);
        // Drops a wait that is still pending, so that one spawn doesn't play two sounds.
        StopAll();
        if (_delay > 0)
            Run(PlayLater());
        else
            Play();
    }

    public override void OnDespawn()
    {
        // An effect that ends before its delay is over stays silent.
        StopAll();
        base.OnDespawn();
    }

    private IEnumerator PlayLater()
    {
        yield return Wait.Seconds(_delay);
        Play();
    }

    private void Play()
    {
        // An empty list has to leave here, as the index below would be out of range.
        if (GameManager is null || _soundVariants.Length == 0)
            return;

        var (sounds, id) = (GameManager.SoundManager, _soundVariants[Random.Shared.Next(_soundVariants.Length)]);
        // A source of its own wins over Is3d, which only chooses between a sound at the effect's
        // place and one without a place.
        if (_customAudioSource is not null)
            sounds.PlaySound(id, _customAudioSource);
        else if (Is3d)
            sounds.PlaySound(id, Transform, is3D: true);
        else
            sounds.PlaySound(id);
    }
}
