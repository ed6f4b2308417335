/*
 * Holds the models of places and travel, which the constructor builds over their saved records.
 */
using Murvel.Model.Places;

namespace Murvel.Model.Core;

public sealed partial class Player
{
    public VisitedLocationsModel VisitedLocations { get; }

    public InvasionModel Invasion { get; }

    public WagonModel Wagon { get; }

    public TransportModel Transport { get; }

    public NavigationMapModel NavigationMap { get; }
}
