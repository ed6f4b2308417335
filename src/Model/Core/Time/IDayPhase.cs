namespace Murvel.Model.Core;

public interface IDayPhase
{
    /// <summary>The hour of day (0 to 24) from which it holds.</summary>
    int SinceLogicalHour { get; }
}
