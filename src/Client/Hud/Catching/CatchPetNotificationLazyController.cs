namespace Murvel.Client.Hud.Catching;

/// <summary>Shows each pet that is caught for some seconds.</summary>
public sealed class CatchPetNotificationLazyController : MainUiLazyController<CatchPetNotificationController>
{
    protected override float DestroyAfter => 5;

    protected override void OnInit() => Listen(
        Player.Pets.CatchSystem, nameof(CatchSystem.OnAfterSuccessCatching),
        (CharacterModel _, PetModel pet) => CreateInstance().SetModel(pet));
}
