/*
 * Forms the tree of a parsed filter, with comparisons as leaves under AND, OR and NOT. A visitor
 * such as BooleanVisitor passes itself to Visit, and the node calls back the overload for its own
 * class.
 */
namespace Murvel.Shared.AbFilters;

/// <summary>A part of a parsed filter.</summary>
public abstract class BaseNode : IVisitable
{
    /// <summary>
    /// Each concrete class needs its own override, because the overload is chosen by the
    /// compile-time type of "this".
    /// </summary>
    public abstract void Visit(IVisitor visitor);
}

/// <summary>
/// Order matters: BooleanVisitor evaluates Left first and may skip Right.
/// </summary>
public abstract class BinOperationNode(BaseNode left, BaseNode right) : BaseNode
{
    public BaseNode Left { get; } = left;

    public BaseNode Right { get; } = right;
}

public sealed class AndOperationNode(BaseNode left, BaseNode right) : BinOperationNode(left, right)
{
    public override void Visit(IVisitor visitor) => visitor.Visit(this);
}

public sealed class OrOperationNode(BaseNode left, BaseNode right) : BinOperationNode(left, right)
{
    public override void Visit(IVisitor visitor) => visitor.Visit(this);
}

public sealed class NotOperationNode(BaseNode node) : BaseNode
{
    public BaseNode Node { get; } = node;

    public override void Visit(IVisitor visitor) => visitor.Visit(this);
}

public sealed class ComparisonNode(string identifier, INodeValue value, ComparisonOperation operation) : BaseNode
{
    public string Identifier { get; } = identifier;

    public INodeValue Value { get; } = value;

    public ComparisonOperation Operation { get; } = operation;

    public override void Visit(IVisitor visitor) => visitor.Visit(this);
}
