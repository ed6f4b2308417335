using System.Numerics;

namespace Murvel.Client.Interface;

/// <summary>A box in the space of its object, as it was at one moment.</summary>
public readonly record struct ThreadColliderData(Vector3 Center, Vector3 Size);
