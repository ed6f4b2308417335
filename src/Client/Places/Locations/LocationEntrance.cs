using System.Numerics;
using Murvel.Model.Places;

namespace Murvel.Client.Places;

/// <summary>Where somebody arrives who comes through an entrance.</summary>
/// <param name="Rotation">Euler angles in degrees.</param>
public sealed record LocationEntrance(NavigationMapEntranceDescription Entrance, Vector3 Position, Vector3 Rotation);
