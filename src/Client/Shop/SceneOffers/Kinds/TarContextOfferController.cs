/*
 * Watches the items of one collection, marks the offer as activated when the model's check passes,
 * and enables it once the screen is empty.
 */
using Murvel.Model.Home;
using Murvel.Model.Shop;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>Comes when a collection lacks only one item, of which the player has too few.</summary>
[TypeKey<ContextOfferController>("tar_offer")]
public sealed class TarContextOfferController(TarContextOfferModel model, ContextOfferEnvironment environment)
    : ContextOfferController(model, environment, isEnabled: false)
{
    private readonly TarContextOfferModel _model = model;

    public override void Init()
    {
        // Looked up once, at Init; the listener below keeps checking this same building.
        var building = (_model.Description.Generator as TarOfferGeneratorDescription)?.FindCollectionModelOnLocation(Location);
        Listen(building?.Collection, nameof(BuildingCollection.CollectionItemChanged), (BuildingCollection _, string _, int _, int _) =>
        {
            // The event's own values are ignored: the check takes the whole building.
            if (!CanBeEnabled || !_model.Check(building))
                return;
            _model.SetActivated(true);
            RequestIfActivated();
        });
    }

    /// <summary>
    /// Picks up an activation that is still waiting, one second after the loading screen.
    /// </summary>
    public override void AfterLoadingScreenVanishes() => CallLater(1, RequestIfActivated);

    public override void WhenNothingOnScreenOnRequest()
    {
        SetEnabled();
        // Cleared only here, so an unanswered request can be repeated.
        _model.SetActivated(false);
    }

    private void RequestIfActivated()
    {
        if (_model.IsActivated && !IsEnabled)
            RequestEmptyScreen();
    }
}
