namespace Murvel.Platform.Diagnostics;

/// <summary>Collects what is wrong, so that all of it can be shown at once. The same problem counts once.</summary>
public sealed class ProblemList
{
    private readonly List<Problem> _all = [];
    private readonly HashSet<Problem> _known = [];

    /// <summary>In the order in which they were found.</summary>
    public IReadOnlyList<Problem> All => _all;

    public void Add(Place place, string text) => Add(new Problem(place, text));

    public void Add(Problem problem)
    {
        if (_known.Add(problem))
            _all.Add(problem);
    }

    public override string ToString() => string.Join('\n', _all);
}
