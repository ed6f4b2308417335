using Murvel.Shared.Collections;

namespace Murvel.Client.Places;

/// <summary>What stands in one cell of the <see cref="LocationGrid"/>. Free slots of the lists are null.</summary>
public sealed class SceneObjectGridCell(int tableIndex)
{
    private const float Growth = 0.2f;

    public int TableIndex => tableIndex;

    public FixedIndexList<SceneObjectGridPosition> SceneObjects { get; } = new(8, Growth);

    public FixedIndexList<CharacterSceneObjectGridPosition> Characters { get; } = new(4, Growth);

    public FixedIndexList<ResourceObjectCategorizedGridPosition> ResourceObjects { get; } = new(4, Growth);

    public FixedIndexList<UseTargetCategorizedGridPosition> UseTargets { get; } = new(4, Growth);
}
