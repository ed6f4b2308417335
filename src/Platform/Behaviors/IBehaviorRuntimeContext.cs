namespace Murvel.Platform.Behaviors;

/// <summary>What the game's tasks share while one component runs their tree.</summary>
public interface IBehaviorRuntimeContext
{
    void Free();
}
