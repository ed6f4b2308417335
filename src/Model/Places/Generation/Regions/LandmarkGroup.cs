using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>Groups with smaller numbers choose their regions first.</summary>
public enum LandmarkPriority
{
    Technical = 0,
    StoryLine = 10,
    Event = 20,
    LocationQuest = 30,
    Normal = 40,
    Decor = 50,
}

/// <summary>Landmarks that share a number of attempts.</summary>
public sealed class LandmarkGroup(RawNode descrNode, GenNodesDatabase genNodesDatabase)
{
    public string Comment { get; } = descrNode.GetString("Comment");

    public LandmarkPriority Priority { get; } = (LandmarkPriority)descrNode.GetInt("Priority");

    public IReadOnlyList<RequirementResult> Requirements { get; } = RequirementResult.ReadList(descrNode);

    public IReadOnlyList<ConstPropertyResult>? ConstProperties { get; } = ConstPropertyResult.ReadList(descrNode);

    /// <summary>Above <see cref="MaxAttempts"/>, every landmark gets its attempts.</summary>
    public int MinAttempts { get; } = descrNode.GetInt("MinAttempts");

    public int MaxAttempts { get; } = descrNode.GetInt("MaxAttempts");

    /// <summary>The most landmarks that are placed; 0 for no limit.</summary>
    public int Limit { get; } = descrNode.GetInt("Limit");

    public IReadOnlyList<VoronoiLandmark> LandMarks { get; } =
        descrNode.GetNodeList("LandMarks").ConvertAll(landmark => new VoronoiLandmark(landmark, genNodesDatabase));
}
