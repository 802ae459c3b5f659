/*
 * Fills the room panel from the people whose Room is the given room at the moment of the call.
 * Show takes the first two of them and hands each to Fill, which writes one card. Nothing here
 * refreshes the panel later, so Show has to run again after a change.
 */
using Orvelund.Engine;

namespace Orvelund.Seeds;

/// <summary>The panel of the chosen room: its name, what can be done, who is there.</summary>
public sealed class UIHouseStates : Holder
{
    public Text LabelRoomName = null!;
    public Node WidgetHeroUpgradeItemA = null!, WidgetHeroUpgradeItemB = null!;

    public void Show(Room room)
    {
        LabelRoomName.Words = room.Name;
        var people = App.Scene.Find<Ship>()!.People.Where(p => p.Room == room).ToList();
        // ElementAtOrDefault gives null when the room holds too few people, and Fill then hides
        // that card.
        Fill(WidgetHeroUpgradeItemA, "A", people.ElementAtOrDefault(0));
        Fill(WidgetHeroUpgradeItemB, "B", people.ElementAtOrDefault(1));
    }

    void Fill(Node card, string letter, Person? person)
    {
        card.Active = person != null;
        if (person == null) return;
        // Nodes are found by name below the card, so the names in the template must carry the same
        // letter; a missing one throws here.
        T Get<T>(string name) where T : Component => card.Below(name)!.Get<T>()!;
        Get<Box>($"TexHeroIcon{letter}Quality").Picture = App.Assets.Get<Sprite>($"cell_{person.Data.RoleQuality}");
        Get<Box>($"TexHeroIcon{letter}").Picture = App.Assets.Get<Sprite>(person.Data.RoleHeadIcon);
        Get<Text>($"LabelHeroName{letter}").Words = App.Translate(person.Data.RoleNameYYBID);
        card.Below($"GridRole{letter}")!.Active = false;
        card.Below($"GridStrengthen{letter}")!.Active = true;
        (string Icon, int Text)[] skills = [("lamp", 11108), ("sword", 11109), ("gear", 11107)];
        for (int n = 1; n <= 3; n++)
        {
            Get<Box>($"TexStrengthenIcon{letter}{n}").Picture = App.Assets.Get<Sprite>(skills[n - 1].Icon);
            // A person with Role 6 gives 6 % 4 = 2, so the three skills read Lv.3, Lv.4 and Lv.5.
            Get<Text>($"LabelStrengthenLevel{letter}{n}").Words = $"Lv.{n + person.Role % 4}";
            Get<Text>($"LabelStrengthenTag{letter}{n}").Words = $"@{skills[n - 1].Text}";
        }
    }
}
