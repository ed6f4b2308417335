using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>The lots that may stand in one of a trader's slots. Saves name them by their index.</summary>
public sealed class TraderSlotDescription(RawNode node, References references)
{
    public IReadOnlyList<TraderLotDescription> Lots { get; } =
        node.GetNodeList("lots").ConvertAll(lot => new TraderLotDescription(lot, references));
}
