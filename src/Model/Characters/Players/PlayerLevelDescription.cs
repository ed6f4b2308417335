using System.Globalization;
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Characters;

/// <summary>A level of the player; the id is its number.</summary>
public sealed class PlayerLevelDescription(string id, RawNode node) : Description(id)
{
    public int Level { get; } = int.Parse(id, CultureInfo.InvariantCulture);

    /// <summary>The experience that leads here from the level below.</summary>
    public int RequiredExp { get; } = node.GetInt("required_exp");
}
