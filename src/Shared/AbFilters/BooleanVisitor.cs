using System.Runtime.CompilerServices;

namespace Murvel.Shared.AbFilters;

/// <summary>Evaluates a filter for one user. What can't change the result is not evaluated, and so can't fail.</summary>
public sealed class BooleanVisitor(IFilterData userData) : IVisitor
{
    public bool Value { get; private set; } = true;

    public void Visit(AndOperationNode node) => Value = Evaluate(node.Left) && Evaluate(node.Right);

    public void Visit(OrOperationNode node) => Value = Evaluate(node.Left) || Evaluate(node.Right);

    public void Visit(NotOperationNode node) => Value = !Evaluate(node.Node);

    public void Visit(ComparisonNode node) =>
        Value = AbComparatorFactory.GetComparator(node.Identifier, node.Value, node.Operation, userData).Compare();

    private bool Evaluate(BaseNode node)
    {
        RuntimeHelpers.EnsureSufficientExecutionStack();
        var visitor = new BooleanVisitor(userData);
        node.Visit(visitor);
        return visitor.Value;
    }
}
