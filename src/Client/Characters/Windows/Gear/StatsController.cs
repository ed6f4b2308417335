using Murvel.Client.Core;
using Murvel.Model.Characters;
using Murvel.Model.Company;

namespace Murvel.Client.Characters;

/// <summary>The stats of a character, or of a post of the clan grounds: all panels below this object.</summary>
public sealed class StatsController : ControllerBase
{
    private List<StatPanelController> _stats = [];
    private GameManager _manager = null!;

    /// <summary>Keys or a gamepad have come to one of them.</summary>
    public event Action? OnSelected;

    public void Init(GameManager manager)
    {
        _manager = manager;
        _stats = Owner.Down<StatPanelController>(inactive: true);
        foreach (var stat in _stats)
            Listen(stat, nameof(stat.OnSelected), () => OnSelected?.Invoke());
    }

    public void Dispose() => EndListening();

    /// <summary>They follow the character until they are switched off.</summary>
    public void Show(CharacterModel character) => _stats.ForEach(stat => stat.Show(_manager, character));

    /// <summary>They follow the post until they are switched off.</summary>
    public void Show(DefenceSlot slot) => _stats.ForEach(stat => stat.Show(_manager, slot));
}
