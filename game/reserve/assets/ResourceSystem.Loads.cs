using Orvelund.Engine;
using static Orvelund.Game.ResourcePath;

namespace Orvelund.Game;

// Kinds of things that this ship has none of.
partial class ResourceSystem
{
    public void LoadRoleEquip(string key, Action<Node?>? handler) => _Copy(strEquipABName, key, handler);
    public void LoadMiscAndInstantiate(string fileName, Action<Node?>? handler) => _Take(strMiscABName, fileName, null, _Spawn(handler));
}
