namespace Murvel.Model.Core;

/// <summary>
/// A rule across records that the design data must keep. The checker finds all classes of this interface, and runs them once
/// the data loads without a problem.
/// </summary>
public interface IDesignCheck
{
    void Check(References references, DesignReport report);
}
