using Murvel.Platform.Mathematics;

namespace Murvel.Client.Challenges;

/// <summary>Deals spawn points without putting them back, so that creatures that come together spread out.</summary>
public sealed class SpawnPointBag
{
    private readonly List<int> _left = [];

    /// <param name="numbers">Of the points that a group may use, counted from 1; none allows all.</param>
    public void KeepOnly(List<int> numbers) => _left.RemoveAll(index => !IsAllowed(index, numbers));

    /// <summary>The index of a point; 0 when the group names none that exists.</summary>
    /// <inheritdoc cref="KeepOnly"/>
    public int Draw(int count, List<int> numbers, UniformRandom random)
    {
        if (_left.Count == 0)
            _left.AddRange(Enumerable.Range(0, count).Where(index => IsAllowed(index, numbers)));
        if (_left.Count == 0)
            return 0;

        var place = _left.Count > 1 ? random.Range(0, _left.Count - 1) : 0;
        var drawn = _left[place];
        _left[place] = _left[^1];
        _left.RemoveAt(_left.Count - 1);
        return drawn;
    }

    private static bool IsAllowed(int index, List<int> numbers) => numbers.Count == 0 || numbers.Contains(index + 1);
}
