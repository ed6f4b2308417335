namespace Murvel.Platform.Routines;

/// <summary>Work that ends some time, which a routine can wait for.</summary>
public interface IOperation
{
    bool IsDone { get; }
}
