namespace Murvel.Tools.Panels;

/// <summary>The average of so many values at a time.</summary>
public sealed class AverageCounter(int collectDuringFrames)
{
    private int _frames;
    private float _sum;

    /// <summary>Of the last whole set; -1 before the first.</summary>
    public float Average { get; private set; } = -1;

    public void Tick(float value)
    {
        _sum += value;
        if (++_frames < collectDuringFrames)
            return;

        Average = _sum / _frames;
        (_frames, _sum) = (0, 0);
    }
}
