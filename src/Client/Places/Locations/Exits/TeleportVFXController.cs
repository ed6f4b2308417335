/*
 * Counts who stands in a trigger zone by way of its event manager, and runs a looping effect while
 * the zone has contacts. The one-shot teleportation effect is separate and plays only when called
 * for.
 */
using Murvel.Client.Core;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>Plays an effect while somebody stands in its zone.</summary>
public sealed class TeleportVFXController : ControllerBase
{
    [Authored] private TriggerEventManager _triggerEventManager;
    [Authored] private ParticleRenderer _loopEffect;
    [Authored] private ParticleRenderer? _teleportationEffect;

    public void PlayTeleportationVFX()
    {
        _teleportationEffect?.Stop(clear: true);
        _teleportationEffect?.Play();
    }

    protected override void OnCreate()
    {
        _triggerEventManager.Init(this, releaseOnDisable: true);
        Listen(_triggerEventManager, nameof(TriggerEventManager.OnContactsChanged), OnContactsChanged);
    }

    private void OnContactsChanged(TriggerEventManager trigger, TriggerEntity entity, bool entered, bool destruction)
    {
        // Leaving stops the loop only with the last contact: of two inside, the first to go leaves
        // a count of 1 and the effect runs on.
        if (entered)
            _loopEffect.Play();
        else if (trigger.Contacts.Count == 0)
            _loopEffect.Stop();
    }
}
