/*
 * Holds the models of places and travel; Create makes GlobalMap last, after the player, and the
 * others before it.
 */
using Murvel.Model.Places;

namespace Murvel.Model.Core;

public sealed partial class World
{
    public GlobalMapModel GlobalMap { get; private set; } = null!;

    public GlobalMapMovement GlobalMapMovement { get; private set; } = null!;

    public LocationDifficultiesModel LocationDifficulties { get; private set; } = null!;

    public PlacerManagersModel PlacerManagers { get; private set; } = null!;
}
