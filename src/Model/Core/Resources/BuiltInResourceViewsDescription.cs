namespace Murvel.Model.Core;

/// <summary>The resource views that the game itself asks for.</summary>
public sealed class BuiltInResourceViewsDescription(References references)
{
    public ResourceViewDescription VipGlobal { get; } = references.ResourceViewDescriptions["vip"];

    public ResourceViewDescription Gold { get; } = references.ResourceViewDescriptions["gold"];
}
