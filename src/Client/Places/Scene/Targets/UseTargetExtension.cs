using System.Diagnostics.CodeAnalysis;
using Murvel.Client.Characters;
using Murvel.Model.Places;
using Murvel.Platform.Objects;

namespace Murvel.Client.Places;

/// <summary>Questions that are the same for every use target.</summary>
public static class UseTargetExtension
{
    /// <summary>Not destroyed, and there to be walked to.</summary>
    public static bool IsPresent([NotNullWhen(true)] this IUseTargetController? target) =>
        target is { EntryPointContainer: { IsDestroyed: false, Owner.ActiveInTree: true } } and not ILive { IsDestroyed: true };

    /// <summary>The point that characters turn to.</summary>
    public static Transform GetOrigin(this IUseTargetController target) =>
        target.EntryPointContainer?.Origin ?? ((Component)target).Transform;

    /// <summary>The character, resource or loot that it shows; none for anything else.</summary>
    public static LocationObjectModel? GetLocationObject(this IUseTargetController? target) => target switch
    {
        GameCharacterController character => character.Model,
        LocationResourceController resource => resource.ResourceModel,
        LocationChestController chest => chest.LootModel,
        _ => null,
    };
}
