/*
 * Keeps the type key from the node, or an empty one for amounts made in code, and leaves Generate
 * to each kind.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>The base of all amount kinds.</summary>
public abstract class Amount : IAmount
{
    protected Amount() => Type = string.Empty;

    protected Amount(RawNode node) => Type = node.GetString("type");

    public string Type { get; }

    public abstract double Generate(IEntity entity, World world);

    public virtual double GetMin() => 0;

    public virtual double GetMax() => 0;
}
