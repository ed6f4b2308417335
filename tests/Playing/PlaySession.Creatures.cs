namespace Murvel.Playing;

/// <content>Setting the stage for a fight.</content>
public sealed partial class PlaySession
{
    /// <summary>Puts the player on free ground at home, without the shield of arriving, and removes the creatures that live there.</summary>
    public PlaySession InTheOpen()
    {
        PutAt(new Vector3(10, 0, -16));
        Character.StatusEffects.ClearNonPersistentStatusEffects();
        Character.Immortal.SetImmortalAfterTeleportation(false);
        foreach (var view in Battle.Characters.Values.Where(view => view.Model is { IsPlayer: false, IsPet: false }).ToList())
            Battle.Location.RemoveLocationObject(view.Model);
        return Frames();
    }

    /// <summary>Starts an attack on the home, with that many attackers.</summary>
    public List<CharacterModel> Invade(int count)
    {
        Game.Scope.Enter();
        var (invasion, home) = (Player.Invasion, Battle.Location);
        invasion.TutorialSetMaxFury();
        invasion.TrySkipPreparationAndStartAttack();
        if (!invasion.IsUnderAttack || !home.TryGetLocationPointSetRand(invasion.Description.SpawnPointsLocationSetGroup, out var points))
            throw new PlayException("No invasion can start here.");

        // Awaits InvasionController: it spawns the attackers, so that only those beyond its number are to be made here.
        var (member, attackers) = (invasion.GetCurrentDifficulty().Attackers[0], new List<CharacterModel>());
        while (attackers.Count < count)
        {
            attackers.Add(home.CreateCharacter(new CharacterSettingsProvider
            {
                World = World,
                Location = home,
                AvatarContainer = member.AvatarContainer,
                InitialPositionEnabled = true,
                Position = points[attackers.Count % points.Count],
                RandomizeFluctsByPetRandom = true,
                IsInvasionAttacker = true,
            })!);
            invasion.RegisterAttacker(attackers[^1], member.MaxStealStacks);
        }

        invasion.StealModel.CreateState(home);
        return attackers;
    }
}
