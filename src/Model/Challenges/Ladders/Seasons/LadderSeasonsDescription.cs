using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Challenges;

/// <summary>How the server runs the ladder of the view with this id. Seasons follow each other for ever, counted from 1970.</summary>
public sealed class LadderSeasonsDescription : Description
{
    public LadderSeasonsDescription(string id, RawNode node, References references)
        : base(id)
    {
        var view = references.LadderViews[id];
        Length = node.GetInt("season_minutes") * TimeSpan.SecondsPerMinute;
        PreviewMinutes = node.GetInt("preview_minutes");
        GroupSize = node.GetInt("group_size");
        Divisions =
            [.. node.GetNodeList("divisions").Select((division, index) => new LadderDivisionDescription(index + 1, division, view))];
        node.Require(Length > PreviewMinutes * TimeSpan.SecondsPerMinute, "season_minutes", "must be longer than the preview");
        node.Require(GroupSize > 0, "group_size", "must be above 0");
        node.Require(Divisions.Count == view.MaxDivision, "divisions", "must be as many as the view has");
    }

    /// <summary>Seconds of a season, with its preview.</summary>
    public long Length { get; }

    /// <summary>A season begins with so many minutes in which no run counts.</summary>
    public int PreviewMinutes { get; }

    /// <summary>So many members of a division are ranked against each other.</summary>
    public int GroupSize { get; }

    /// <summary>From the lowest, which is number 1.</summary>
    public IReadOnlyList<LadderDivisionDescription> Divisions { get; }

    public long GetSeason(double ts) => (long)Math.Floor(ts / Length);

    public double GetPreviewTs(long season) => season * Length;

    public double GetStartTs(long season) => GetPreviewTs(season) + PreviewMinutes * TimeSpan.SecondsPerMinute;

    public double GetEndTs(long season) => GetPreviewTs(season + 1);

    /// <summary>The nearest one that there is.</summary>
    public LadderDivisionDescription GetDivision(int number) => Divisions[Math.Clamp(number, 1, Divisions.Count) - 1];
}
