namespace Murvel.Shared.AbFilters;

/// <summary>Everything between two values, both included.</summary>
public sealed record Range(INodeValue Left, INodeValue Right);
