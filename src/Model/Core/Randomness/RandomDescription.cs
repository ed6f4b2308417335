namespace Murvel.Model.Core;

/// <summary>Names a stream of random numbers whose state is saved.</summary>
public sealed class RandomDescription(string id) : Description(id);
