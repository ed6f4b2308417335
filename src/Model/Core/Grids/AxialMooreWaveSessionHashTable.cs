namespace Murvel.Model.Core;

/// <summary>A breadth-first flood over the endless grid of hexagons; reusable after <see cref="Finish"/>.</summary>
public sealed class AxialMooreWaveSessionHashTable
{
    private readonly Queue<(AxialCoord Crd, int Wave)> _queue = new();
    private readonly HashSet<AxialCoord> _states = [];
    private int _waveLimit;
    private (AxialCoord Crd, int Wave) _current;

    public AxialCoord CurrentCrd => _current.Crd;

    /// <summary>The limit is the last wave that spreads, so cells come out up to one step beyond it.</summary>
    public void Start(AxialCoord start, int waveLimit)
    {
        _waveLimit = waveLimit;
        _current = (start, 0);
        _queue.Enqueue(_current);
        _states.Add(start);
    }

    public bool Iterate()
    {
        if (!_queue.TryDequeue(out var cell))
            return false;

        _current = cell;
        if (cell.Wave > _waveLimit)
            return true;

        for (var direction = 0; direction < 6; direction++)
        {
            var (dq, dr) = AxialTransform.GetAxialDirection(direction);
            var next = new AxialCoord(cell.Crd.Q + dq, cell.Crd.R + dr);
            if (_states.Add(next))
                _queue.Enqueue((next, cell.Wave + 1));
        }

        return true;
    }

    public void Finish()
    {
        _states.Clear();
        _queue.Clear();
    }
}
