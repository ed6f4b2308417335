using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Model.Places;

namespace Murvel.Client.Shop;

/// <summary>The scene in which offers are watched for.</summary>
public sealed record ContextOfferEnvironment(GameManager Manager, World World, LocationModel CurrentLocation);
