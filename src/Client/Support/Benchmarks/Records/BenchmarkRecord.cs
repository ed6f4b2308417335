namespace Murvel.Client.Support;

/// <summary>The readings at one moment of a scenario.</summary>
/// <param name="Log">What has happened.</param>
/// <param name="Values">One for each metric of the recorder.</param>
public sealed record BenchmarkRecord(string Log, string? Log2, long Frame, int Quality, IReadOnlyList<float> Values);
