using Murvel.Model.Core;
using Murvel.Shared.Serialization;
using Version = Murvel.Shared.Versions.Version;

namespace Murvel.Model.Pets;

/// <summary>A grade of quality, for pets that exceed their kind by at least its score.</summary>
public sealed class PetRatingDescription(string id, RawNode node) : Description(id)
{
    public Version Version { get; } = node.GetVersion();
    public int Score { get; } = node.GetInt("score");
    public float Width { get; } = node.GetFloat("icon_width");
    public string Icon { get; } = node.GetAddress("icon");
    public string CardIcon { get; } = node.GetAddress("card_icon");
}
