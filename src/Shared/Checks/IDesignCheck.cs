namespace Murvel.Shared.Checks;

/// <summary>One rule that the design data must keep beyond being read at all.</summary>
public interface IDesignCheck
{
    void Check(DesignCheckContext context);
}
