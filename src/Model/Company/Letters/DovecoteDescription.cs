/*
 * Reads the "messages" node once, at construction, into descriptions by id, from which
 * DovecoteModel schedules and hands out letters.
 */
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Company;

/// <summary>The letters that the dovecote can deliver.</summary>
public sealed class DovecoteDescription(RawNode node)
{
    public Descriptions<DovecoteMessageDescription> Messages { get; } =
        node.GetNode("messages").ToDescriptions((id, message) => new DovecoteMessageDescription(id, message));
}
