/*
 * Wraps a clan model as a tooltip of type "clan".
 */
namespace Murvel.Model.Tooltips.Kinds;

/// <summary>A clan's card.</summary>
public sealed record ClanTooltipModel(ClanModel ClanModel) : ITooltipModel
{
    public string Type => "clan";
}
