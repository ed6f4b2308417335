using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>How a resource, or something that is shown like one, looks.</summary>
public sealed class ResourceViewDescription(string id, RawNode node) : Description(id)
{
    public string Icon { get; } = node.GetAddress("icon");

    public string IconSmall { get; } = node.GetAddress("icon_small");

    public string Name { get; } = node.GetTerm("name");

    public string Description { get; } = node.GetTerm("description");

    /// <summary>"simple" or "time"; empty means "simple".</summary>
    public string AmountFormatter { get; } = ReadFormatter(node);

    private static string ReadFormatter(RawNode node)
    {
        var key = node.GetString("amount_formatter");
        node.Require(
            key.Length == 0 || ModelFactoryManager.Factory.ContainsKey<IAmountFormatter>(key), "amount_formatter", "is no formatter");
        return key;
    }
}
