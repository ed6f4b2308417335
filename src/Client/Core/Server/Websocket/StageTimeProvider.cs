using Murvel.Platform.Stages;
using Murvel.Shared.Network;

namespace Murvel.Client.Core;

/// <summary>The game's time as of the start of the frame.</summary>
public sealed class StageTimeProvider(Clock clock) : ITimeProvider
{
    public float GetTimeInSeconds() => (float)clock.Now;
}
