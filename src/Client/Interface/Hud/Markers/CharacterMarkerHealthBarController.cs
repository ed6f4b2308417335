/*
 * Switches the health bar on or off and feeds it from the character's model. Changes of state,
 * language or visibility redraw everything through UpdateState, while health events take the
 * shorter way through UpdateHealth, which animates the bar.
 */
using Murvel.Client.Core;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>The health bar over a companion, and over all creatures if the design asks for it.</summary>
public sealed class CharacterMarkerHealthBarController : CharacterMarkerPart, ICharacterEventSpecPetHealthBar
{
    [Authored] private SceneObject _root;
    [Authored] private CharacterMarkerHealthBarElementController _healthBarElement;

    public void ReceiveUpdateState() => UpdateState();

    public void ReceiveUpdateHealth()
    {
        // A hidden bar can skip this, because UpdateState reads the health anew when it shows the
        // bar again.
        if (_root.ActiveSelf)
            _healthBarElement.UpdateHealth(Model);
    }

    protected override void OnInit()
    {
        Model.EventDispatcher.Register(this);
        Listen(typeof(Translator), nameof(Translator.OnLocalize), UpdateState);
    }

    protected override void OnDispose() => Model.EventDispatcher.Unregister(this);

    protected override void UpdateState()
    {
        _root.SetActive(IsVisible && HasHealthBar);
        if (_root.ActiveSelf)
            _healthBarElement.UpdateState(Model, ShownName);
    }
}
