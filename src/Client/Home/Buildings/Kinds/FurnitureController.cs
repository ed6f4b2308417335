using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Client.Places;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Home;

/// <summary>A chair or a bed in a house. It is used on its own, by whoever is inside.</summary>
public sealed class FurnitureController : ControllerBase, IUseTargetController
{
    [Authored] private Transform _idlePoint;
    [Authored] private string _animationId = "";
    [Authored] private float _moveSpeed = 0.5f;

    /// <summary>Metres. The house itself shows the piece, in this box around a point beside it.</summary>
    [Authored] private Vector3 _size;
    [Authored] private Vector3 _middle;

    private CharacterPlace? _place;
    private BuilderModuleAsLocationObjectInLocationGrid? _module;
    private Func<bool>? _isOpen;

    [Authored] public EntryPointContainer? EntryPointContainer { get; private set; }

    public string? ControllerTag => "furniture";

    public string? UseTargetId => null;

    /// <summary>Where it is seen, from its own place.</summary>
    public Bounds Shape => Bounds.Around(_middle, _size);

    /// <param name="battle">The scene.</param>
    /// <param name="isOpen">Whether somebody is inside.</param>
    public void Init(BattleController battle, Func<bool> isOpen)
    {
        (_isOpen, _place) = (isOpen, new CharacterPlace(_idlePoint, _animationId, "interaction_stop", _moveSpeed, null));
        _module = new BuilderModuleAsLocationObjectInLocationGrid(battle, this);
    }

    public void UpdatePosition() => _module?.UpdatePosition();

    public void RemoveLocationGridIntegration() => _module?.RemoveLocationGridIntegration();

    public void Dispose() => _place?.Close();

    public bool CheckUse() => _isOpen?.Invoke() == true;

    public void DoAction(GameCharacterController character) => _place?.Use(character);
}
