/*
 * Passes the changes of one pet to three kinds of views, each kind with its own listener list. The
 * ProxyOn methods take a change with its arguments, drop what the views don't need and call the
 * matching Shoot method, which tells the listeners one after another in list order before it
 * returns. An exception in one listener therefore keeps the later ones from being told.
 */
using Murvel.Model.Core;

namespace Murvel.Model.Pets;

/// <summary>Tells the views that show one pet exactly what has changed. A list must not change while it is being told.</summary>
public sealed class PetEventSpecializationDispatcher(PetModel emitter) : EventSpecializationDispatcher<PetModel>(emitter)
{
    /// <summary>
    /// Null until the first listener of its kind registers, as the field is handed by ref to the
    /// base class. The null checks below make telling or removing do nothing until then.
    /// </summary>
    private List<IPetEventSpecName>? _nameListeners;
    private List<IPetEventSpecStatusWidget>? _statusWidgetListeners;
    private List<IPetEventSpecStatusWidgetHunger>? _statusWidgetHungerListeners;

    public void Register(IPetEventSpecName listener) => Register(ref _nameListeners, listener);

    public void Register(IPetEventSpecStatusWidget listener) => Register(ref _statusWidgetListeners, listener);

    public void Register(IPetEventSpecStatusWidgetHunger listener) => Register(ref _statusWidgetHungerListeners, listener);

    /// <summary>
    /// Removing a listener that is not in the list does nothing.
    /// </summary>
    public void Unregister(IPetEventSpecName listener) => _nameListeners?.Remove(listener);

    public void Unregister(IPetEventSpecStatusWidget listener) => _statusWidgetListeners?.Remove(listener);

    public void Unregister(IPetEventSpecStatusWidgetHunger listener) => _statusWidgetHungerListeners?.Remove(listener);

    /// <summary>
    /// A listener that registers or unregisters another of its kind from inside this call makes
    /// ForEach throw InvalidOperationException.
    /// </summary>
    public void ShootNameUpdateState() => _nameListeners?.ForEach(listener => listener.ReceiveUpdateState());

    public void ShootStatusWidgetPetExpChanged() => _statusWidgetListeners?.ForEach(listener => listener.ReceivePetExpChanged());

    public void ShootStatusWidgetPetActivityChanged() => _statusWidgetListeners?.ForEach(listener => listener.ReceivePetActivityChanged());

    public void ShootStatusWidgetPetRankChanged() => _statusWidgetListeners?.ForEach(listener => listener.ReceivePetRankChanged());

    public void ShootStatusWidgetPetNameChanged() => _statusWidgetListeners?.ForEach(listener => listener.ReceivePetNameChanged());

    /// <summary>
    /// The lambda captures the pet, so each call allocates, which suits a rare change but not one
    /// raised on each tick.
    /// </summary>
    public void ShootStatusWidgetPetFavoriteChanged(PetModel pet) =>
        _statusWidgetListeners?.ForEach(listener => listener.ReceivePetFavoriteChanged(pet));

    public void ShootStatusWidgetHungerHungerChanged(PetModel pet)
    {
        // A foreach over a null list would throw.
        if (_statusWidgetHungerListeners is null)
            return;

        // Raised from the tick, which allocates no closure.
        foreach (var listener in _statusWidgetHungerListeners)
            listener.ReceiveHungerChanged(pet);
    }

    /// <summary>
    /// A name appears both in labels and in status widgets, so both lists are told, labels first.
    /// </summary>
    public void ProxyOnPetNameChanged()
    {
        ShootNameUpdateState();
        ShootStatusWidgetPetNameChanged();
    }

    /// <summary>
    /// The delta is dropped, so a widget has to read the new experience from the pet itself.
    /// </summary>
    public void ProxyOnPetExpChangedHandler(double delta) => ShootStatusWidgetPetExpChanged();

    /// <summary>
    /// Widgets have no call for levels, so a new level reaches them as changed experience. If one
    /// gain raises both events, they refresh twice.
    /// </summary>
    public void ProxyOnPetLevelChanged(PetModel pet) => ShootStatusWidgetPetExpChanged();

    /// <summary>
    /// A move between pockets reaches the widgets as a change of activity.
    /// </summary>
    public void ProxyOnPetPocketChanged(PetModel pet) => ShootStatusWidgetPetActivityChanged();

    public void ProxyOnPetRankChanged() => ShootStatusWidgetPetRankChanged();

    public void ProxyOnPetFavoriteChanged(PetModel pet) => ShootStatusWidgetPetFavoriteChanged(pet);

    public void ProxyOnHungerChanged(PetModel pet) => ShootStatusWidgetHungerHungerChanged(pet);
}
