namespace Murvel.Model.Home;

/// <summary>The buildings that the generation of a location has placed.</summary>
public sealed class BuilderInitializationContext
{
    public List<BuildingInitializationWrapper> Buildings { get; } = [];
}
