namespace Murvel.Model.Core;

/// <summary>Work that is done once a period, spread by a <see cref="CyclesMetronome"/>.</summary>
public abstract class MetronomeItem
{
    private CyclesMetronome? _currentMetronome;
    private int _metronomeIndex = -1;

    /// <summary>Registers it, moves it from another metronome, or, with none, ends its ticks.</summary>
    public void SetMetronome(CyclesMetronome? metronome)
    {
        if (metronome == _currentMetronome)
            return;

        if (_currentMetronome is not null)
            _metronomeIndex = _currentMetronome.Remove(_metronomeIndex);
        _currentMetronome = metronome;
        if (metronome is not null)
            _metronomeIndex = metronome.Add(this);
    }

    /// <param name="period">Seconds between two ticks.</param>
    public abstract void Tick(double period);
}
