using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Creates whoever a container yields, and fails if that is nobody.</summary>
public sealed class BrkCreateAvatarContainer : SpawnCharacterTask
{
    public SharedString avatarContainerId = new();

    protected override bool Spawn()
    {
        var settings = NewSettings();
        settings.AvatarContainer = Context.References.AvatarContainers[avatarContainerId.Value];
        settings.ApproveEmptySpawn = true;
        return storeResult.Store(Context.Location.CreateCharacter(settings));
    }
}
