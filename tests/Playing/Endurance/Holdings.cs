/*
 * Takes a snapshot of a play that can be compared by value with another one. Things are summed
 * over the places they can move between, so moving an axe from the bag to a chest leaves Axes as
 * it was and raises only Stowed.
 */
using Murvel.Model.Home;

namespace Murvel.Playing.Endurance;

/// <summary>What a <see cref="Busybody"/> owns, wherever it lies.</summary>
/// <param name="Player">The account and the progress.</param>
/// <param name="Eggs">With that in the incubator.</param>
/// <param name="Pets">Their ids.</param>
public sealed record Holdings(string Player, int Wood, int Fiber, int Axes, int Stowed, int Tonics, int Donuts, int Eggs, string Pets)
{
    public int PetCount => Pets.Split(' ').Length;

    public static Holdings Of(PlaySession play)
    {
        var (player, home) = (play.Player, play.World.GlobalMap.GetHomeLocation()!);
        var chests = home.Buildings.Get<ContainerBuildingModel>().Select(static chest => chest.Inventories).ToList();
        // Single throws unless the home has exactly one incubator.
        var incubator = home.Buildings.Get<WorkbenchBuildingModel>().Single(static one => one.Workbench is IncubatorWorkbench).Workbench;
        return new Holdings(
            $"{play.Game.PlayerUid}/{play.Game.CryptoManager.InternalData!.Player.IdUser}",
            Count(Busybody.Wood),
            Count(Busybody.Fiber),
            Count(Busybody.Axe),
            chests.Sum(static chest => chest.StackAmount(Busybody.Axe)),
            Count(Busybody.Tonic),
            (int)player.Donut.Amount,
            Count(Busybody.Egg) + (incubator.CraftQueue.Count > 0 || incubator.HasOutput() ? 1 : 0),
            string.Join(' ', player.Pets.Pets.AllPets.Select(static pet => pet.PetInstanceId).Order()));

        int Count(string id) => play.Carried(id) + play.Character.Equip.StackAmount(id) + chests.Sum(chest => chest.StackAmount(id))
            + player.ShopInbox.GetStackItems(id).Sum(static item => item.Count);
    }
}
