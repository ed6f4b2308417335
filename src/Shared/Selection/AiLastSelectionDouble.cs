namespace Murvel.Shared.Selection;

/// <summary><see cref="AiLastSelection{T}"/> for weights that need a double's precision.</summary>
public sealed class AiLastSelectionDouble<T>(int count = 1) : HeaviestSelection<T, double>(count);
