namespace Murvel.Client.Battle.Offers;

/// <summary>The scene in which offers are watched for.</summary>
public sealed record ContextOfferEnvironment(GameManager Manager, World World, LocationModel CurrentLocation);
