using Orvelund.Engine;
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

public class ResourceTests
{
    [Fact]
    public void Every_kind_of_asset_comes_by_its_key_in_a_later_frame()
    {
        using var app = Stage.Home();
        var got = new List<object?>();
        var resources = ResourceSystem.Instance;
        resources.LoadUIPrefabAndInstantiate("Task:UITask", got.Add);
        resources.LoadUIPrefabObj("Task:UITaskListBar", null, got.Add);
        resources.LoadRoomRes("Room_202:Room_202", got.Add);
        resources.LoadRole("Role_301:Role_301", got.Add);
        resources.LoadUITexture("TexHeroIcon", "Head_301.png", null, got.Add);
        resources.LoadAudio("Sound_1001:Sound_1001", null, got.Add);
        resources.LoadAudioMixerRes("AudioMixer:MainSoundMixer.mixer", null, got.Add);
        resources.LoadRoomRes("Room_999:Room_999", got.Add);
        resources.LoadRoomRes("Room_202", got.Add);        // no key at all: an answer all the same, or somebody waits for ever
        Assert.Empty(got);
        app.Wait(0.1);
        Assert.Equal([typeof(Node), typeof(Template), typeof(Node), typeof(Node), typeof(Sprite), typeof(Sound), typeof(Mixer), null, null], got.Select(o => o?.GetType()));
        Assert.NotNull(((Node)got[3]!).Get<Figure>());

        Pending? change = null;
        var before = app.Scene;
        resources.LoadScene("Home:Home", c => change = c);
        while (change is not { Done: true }) app.Step();
        Assert.False(before.Alive());
        Assert.Equal("Home", app.Scene.Name);
    }
}
