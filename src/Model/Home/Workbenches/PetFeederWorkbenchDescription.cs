using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Home;

/// <summary>The food that a feeder takes, and how much of it.</summary>
[TypeKey<WorkbenchDescription>("pet_feeder")]
public sealed class PetFeederWorkbenchDescription(string id, RawNode node, References references)
    : WorkbenchDescription(id, node, references)
{
    public int MaxFood { get; } = node.GetInt("max_food");
}
