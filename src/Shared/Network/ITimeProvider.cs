namespace Murvel.Shared.Network;

/// <summary>A clock that stands still within one frame.</summary>
public interface ITimeProvider
{
    float GetTimeInSeconds();
}
