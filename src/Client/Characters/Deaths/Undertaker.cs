using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Platform.Objects;

namespace Murvel.Client.Characters;

/// <summary>Removes the oldest empty corpses when there are too many, but never before the player's eyes.</summary>
public sealed class Undertaker(BattleController battleController) : IBattlePart
{
    private const int MaxBodyCount = 10;

    private readonly List<GameCharacterController> _bodies = [];

    /// <summary>The last look found nothing to remove.</summary>
    private bool _allBodiesVisible;

    /// <summary>Called when a dead character has made its drop.</summary>
    public void Handle(CharacterModel body)
    {
        if (!battleController.TryGetCharacterController(body, out var controller)
            || !body.AvatarDescription.UndertakerCanBeBurried || body.CheckInventory())
            return;

        _bodies.Remove(controller);
        if (_bodies.Count > MaxBodyCount && !(_allBodiesVisible && IsInSight(_bodies[^1])))
        {
            _allBodiesVisible = true;
            Bury(MaxBodyCount);
        }

        _bodies.Add(controller);
    }

    public void ForceBuryAll() => Bury(0);

    public void Dispose() => _bodies.Clear();

    private static bool IsInSight(GameCharacterController body) => body.Alive() && body.ActiveSkeleton.MeshRenderer.IsVisible;

    private void Bury(int keep)
    {
        // A body from a pool may be alive again.
        _bodies.RemoveAll(static body => !body.Alive() || body.IsDisposed || !body.Model.IsDead);
        for (var i = 0; i < _bodies.Count && _bodies.Count > keep; i++)
        {
            var body = _bodies[i];
            if (IsInSight(body))
                continue;

            _allBodiesVisible = false;
            _bodies.RemoveAt(i--);
            battleController.Location.RemoveLocationObject(body.Model);
        }
    }
}
