using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>Comes when one of these windows closes; without a list, any.</summary>
[TypeKey<ContextOfferDescription>("dialog_offer")]
public sealed class DialogContextOfferDescription(string id, RawNode node, References references)
    : ContextOfferDescription(id, node, references)
{
    public IReadOnlyList<string> DialogIds { get; } = node.GetNode("dialog_offer").GetStringList("dialog_ids");
}
