using System.Numerics;

namespace Murvel.Client.Places;

/// <summary>Something on the ground that can be ringed.</summary>
public interface IPreselectionInfoProvider
{
    Vector3 Center { get; }

    /// <summary>Metres.</summary>
    float Radius { get; }
}
