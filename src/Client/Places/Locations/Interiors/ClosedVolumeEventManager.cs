using Murvel.Client.Core;
using Murvel.Model.Characters;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>Tells the player's character when it goes indoors and out again, so that light and sound can follow.</summary>
public sealed class ClosedVolumeEventManager : ControllerBase
{
    [Authored] private ClosedVolumeType _closedVolumeType;
    [Authored] private TriggerEventManager _trigger;

    protected override void OnCreate()
    {
        _trigger.Init(this);
        Listen(_trigger, nameof(_trigger.OnContactsChanged), OnContactsChanged);
    }

    private void OnContactsChanged(TriggerEventManager trigger, TriggerEntity entity, bool entered, bool destruction)
    {
        if (!destruction)
            entity.Player()?.Model.CallEnterClosedVolume(entered, _closedVolumeType);
    }
}
