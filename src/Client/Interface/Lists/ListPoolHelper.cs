using Murvel.Platform.Objects;

namespace Murvel.Client.Interface;

/// <summary>Grows and hides a plain list of copies whose items need no initialisation.</summary>
public static class ListPoolHelper
{
    public static void PreparePrefabsCountIfNeeded<T>(this List<T> list, int count, T prefab, SceneObject root) where T : Component
    {
        while (list.Count < count)
            list.Add(prefab.Copy(root));
        for (var i = 0; i < list.Count; i++)
            list[i].Owner.SetActive(i < count);
    }
}
