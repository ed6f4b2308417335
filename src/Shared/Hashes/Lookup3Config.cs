namespace Murvel.Shared.Hashes;

/// <summary>The primary and the secondary seed of a lookup3 hash.</summary>
public readonly record struct Lookup3Config(uint Seed1, uint Seed2);
