namespace Murvel.Shared.AbFilters;

/// <summary>Does something with each kind of part that a filter has.</summary>
public interface IVisitor
{
    void Visit(AndOperationNode node);

    void Visit(ComparisonNode node);

    void Visit(NotOperationNode node);

    void Visit(OrOperationNode node);
}

public interface IVisitable
{
    void Visit(IVisitor visitor);
}
