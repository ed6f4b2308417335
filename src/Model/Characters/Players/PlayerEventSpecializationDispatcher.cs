/*
 * Relays changes of the player to two separate groups of views, one for the name and one for the
 * pet status. Views register and unregister themselves by the interface they implement. The
 * ProxyOn methods have the shape of event handlers: they drop their argument and call the matching
 * Shoot method, which calls the group's listeners in turn.
 */
using Murvel.Model.Core;
using Murvel.Model.Pets;

namespace Murvel.Model.Characters;

/// <summary>Notifies the markers above the player.</summary>
public sealed class PlayerEventSpecializationDispatcher(Player emitter) : EventSpecializationDispatcher<Player>(emitter)
{
    /// <summary>
    /// Null while nobody has registered; it goes to Register by reference so that the list can be
    /// created there.
    /// </summary>
    private List<IPlayerEventSpecName>? _nameListeners;
    private List<IPlayerEventSpecStatusWidget>? _statusWidgetListeners;

    public void Register(IPlayerEventSpecName listener) => Register(ref _nameListeners, listener);

    public void Unregister(IPlayerEventSpecName listener) => Unregister(ref _nameListeners, listener);

    public void Register(IPlayerEventSpecStatusWidget listener) => Register(ref _statusWidgetListeners, listener);

    public void Unregister(IPlayerEventSpecStatusWidget listener) => Unregister(ref _statusWidgetListeners, listener);

    /// <summary>
    /// ForEach throws if its list is changed during the walk, so a listener should not register or
    /// unregister from inside the callback.
    /// </summary>
    public void ShootNameUpdateState() => _nameListeners?.ForEach(listener => listener.ReceiveUpdateState());

    public void ShootStatusWidgetCurrentPetChanged() => _statusWidgetListeners?.ForEach(listener => listener.ReceiveCurrentPetChanged());

    public void ShootStatusWidgetPetActivityChanged() => _statusWidgetListeners?.ForEach(listener => listener.ReceivePetActivityChanged());

    /// <summary>
    /// The name is not passed on, so a listener has to read it for itself.
    /// </summary>
    public void ProxyOnSetPlayerName(string name) => ShootNameUpdateState();

    public void ProxyOnCurrentPetChanged() => ShootStatusWidgetCurrentPetChanged();

    public void ProxyOnPetWorkerChanged(PetModel pet) => ShootStatusWidgetPetActivityChanged();
}
