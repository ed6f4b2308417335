namespace Murvel.Model.Core;

public sealed partial class References
{
    public Descriptions<PetSkinDescription> PetsSkins => field ??= Keyed<PetSkinDescription>("pets_skins");

    private void CachePetDependencies()
    {
        Resolve(PetsSkins, skin => skin.AvatarDescription.CachePetSkin(skin));
    }
}
