using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Lets what lies below follow the switches Toggle1, Toggle2 … in it: each follower carries a component that names the number of its own.</summary>
public sealed class UIToggleTransition : Component
{
    public List<Toggle> ToggleList { get; } = [];
    readonly List<cToggle> mFollowers = [];

    protected override void OnStart()
    {
        for (int i = 1; Node.Below("Toggle" + i)?.Get<Toggle>() is { } toggle; i++)
        {
            ToggleList.Add(toggle);
            toggle.Turned += Change;
        }
        _Find(Node);
        Change();
    }
    void _Find(Node node)
    {
        foreach (var component in node.Components) if (component is cToggle follower) mFollowers.Add(follower);
        foreach (var child in node.Children) _Find(child);
    }

    public void Change()
    {
        foreach (var follower in mFollowers) if (ToggleList.ElementAtOrDefault(follower.toggle - 1) is { } toggle) follower.Change(toggle.On);
    }
}

public abstract class cToggle : Component
{
    public int toggle = 1;
    protected internal abstract void Change(bool on);
}

public sealed class cToggleColor : cToggle
{
    public Color defaultColor = Color.White, changeColor = Color.White;
    protected internal override void Change(bool on) { if (Node.Get<Box>() is { } box) box.Color = on ? changeColor : defaultColor; }
}

/// <summary>Seen while its switch is on; without <c>defaultactive</c>, while it is off.</summary>
public sealed class cToggleActive : cToggle
{
    public bool defaultActive = true;
    protected internal override void Change(bool on) => Node.Active = on == defaultActive;
}

/// <summary>Remembers how the switches of another group stood when it first looked.</summary>
public sealed class cToggleScript : cToggle
{
    public string uiToggleScript = "";                     // its node
    public List<bool> curState { get; } = [];
    protected internal override void Change(bool on)
    {
        if (curState.Count == 0 && App.Keep.Below(uiToggleScript)?.Get<UIToggleTransition>() is { } other)
            curState.AddRange(other.ToggleList.ConvertAll(t => t.On));
    }
}
