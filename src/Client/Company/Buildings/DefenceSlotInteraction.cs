using Murvel.Client.Core;
using Murvel.Client.Places;
using Murvel.Model.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Company;

/// <summary>Marks a post that nobody holds, and lights up while the player is at it.</summary>
public sealed class DefenceSlotInteraction : ControllerBase
{
    [Authored] private TriggerEventManager _trigger;
    [Authored] private SceneObject _root;
    [Authored] private SceneObject _interactiveVisual;

    public void Init(BattleController battle)
    {
        if (!battle.Location.IsMyClanBase)
            return;

        _trigger.Init(this);
        Listen(_trigger, nameof(_trigger.OnContactsChanged), OnContactsChanged);
    }

    public void SetVisualRootActive(bool isActive) => _root.SetActive(isActive);

    public void Dispose() => EndListening();

    private void OnContactsChanged(TriggerEventManager trigger, TriggerEntity entity, bool entered, bool destruction)
    {
        if (!destruction && entity.Player() is not null)
            _interactiveVisual.SetActive(entered);
    }
}
