using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Places;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>
/// Watches one location for the moment of one offer, and enables the offer then. As it is, its offer is enabled from the start. Each
/// kind overrides the occasions that it cares about.
/// </summary>
[TypeFamily(typeof(ContextOfferModel), typeof(ContextOfferEnvironment))]
[TypeKey<ContextOfferController>("context_offer")]
public class ContextOfferController : IWhenNothingOnScreenOnRequestReceiver
{
    private readonly Subscriptions _subscriptions = new();
    private readonly ContextOfferEnvironment _environment;
    private bool _isDisposed;

    public ContextOfferController(ContextOfferModel model, ContextOfferEnvironment environment) : this(model, environment, isEnabled: true)
    {
    }

    protected ContextOfferController(ContextOfferModel model, ContextOfferEnvironment environment, bool isEnabled)
    {
        (Model, _environment) = (model, environment);
        model.SetEnabledInSession(isEnabled);
    }

    public event Action<ContextOfferController>? OnOfferStatusChanged;

    public ContextOfferModel Model { get; }

    protected bool IsEnabled => Model.IsEnabledInSession;

    protected bool CanBeEnabled => !IsEnabled && IsAvailableInContext();

    protected World World => _environment.World;

    protected Player Player => World.Player;

    protected LocationModel Location => _environment.CurrentLocation;

    public bool IsAvailable() => IsEnabled && IsAvailableInContext();

    public void Dispose()
    {
        _subscriptions.End();
        _isDisposed = true;
    }

    public virtual void Init() { }

    public virtual void AfterLoadingScreenVanishes() { }

    /// <summary>The first moment after arriving at which no window is open.</summary>
    public virtual void WhenNothingOnScreenOnLoad() { }

    /// <summary>The answer to <see cref="RequestEmptyScreen"/>.</summary>
    public virtual void WhenNothingOnScreenOnRequest() { }

    public virtual void LastDialogClosed(DialogContext context) { }

    public virtual void GatherFailed(string resourceId) { }

    public virtual void StructureUseFailed(string requiredToolId, string buildingId) { }

    public virtual void BuildingDestroyed(BuildingModel building) { }

    public virtual void PlayerDeath(DeathReason reason) { }

    public virtual void LocationLeave() { }

    protected virtual bool IsAvailableInContext() => Model.CheckAvailableInGlobalContext(Location.Id);

    protected void SetEnabled()
    {
        Model.SetEnabledInSession(true);
        OnOfferStatusChanged?.Invoke(this);
    }

    protected void EnableIf(bool isTheMoment)
    {
        if (isTheMoment && CanBeEnabled)
            SetEnabled();
    }

    /// <summary>Also tries one again that was enabled before, but couldn't be shown then.</summary>
    protected void EnableOrRetryIf(bool isTheMoment)
    {
        if (isTheMoment && IsAvailableInContext())
            SetEnabled();
    }

    protected void RequestEmptyScreen() => Player.ContextOffersSystem.RegisterCallWhenNothingOnScreen(this);

    /// <inheritdoc cref="Subscriptions.Add"/>
    protected void Listen(object? source, string eventName, Delegate listener) => _subscriptions.Add(source, eventName, listener);

    /// <summary>Nothing happens if the scene has ended by then.</summary>
    protected void CallLater(float seconds, Action action) =>
        _environment.Manager.DeferredCall(seconds, () => (_isDisposed ? null : action)?.Invoke());
}
