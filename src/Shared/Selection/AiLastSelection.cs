namespace Murvel.Shared.Selection;

/// <summary>The N nearest, best or most wanted of something.</summary>
public sealed class AiLastSelection<T>(int count = 1) : HeaviestSelection<T, float>(count);
