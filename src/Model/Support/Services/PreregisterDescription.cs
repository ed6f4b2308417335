using Murvel.Shared.Serialization;

namespace Murvel.Model.Support;

/// <summary>The store transaction that grants the pre-registration reward.</summary>
public sealed class PreregisterDescription(RawNode node)
{
    public string TransactionId { get; } = node.GetString("inapp_v1_transaction_id");
}
