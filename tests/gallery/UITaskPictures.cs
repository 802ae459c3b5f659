/*
 * Finishes one map so that the task list has progress to show, opens the list by its button, and
 * saves it before and after one task is opened, in two languages and two window sizes.
 */
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

[Collection("alone"), Trait("Category", "Pictures")]
public class UITaskPictures
{
    [Theory]
    [InlineData("UITask", 1280, 720, ELanguageType.Lan_English)]
    [InlineData("UITask_chinese", 1280, 720, ELanguageType.Lan_Chinese)]
    [InlineData("UITask_1024", 1024, 768, ELanguageType.Lan_English)]
    [InlineData("UITask_1024_chinese", 1024, 768, ELanguageType.Lan_Chinese)]
    public void The_task_list(string name, int width, int height, ELanguageType language)
    {
        using var app = Stage.Ship(Stage.Window(width, height), language: language);
        MainDataManager.Instance.OnExploreMapFinish(101, true);
        app.Wait(2);
        app.Tap("EvtTaskBtn");
        app.Wait(1);
        app.Save(name);
        // Calls the handler of the list's second child directly; the list has to be open by then,
        // or the search finds no control.
        app.Keep.Find<UITaskCtrl>()!.GridTaskList.Node.Children[1].Get<UITaskItem>()!.EvtTaskItem.Click!(null!);
        app.Wait(0.5);
        app.Save(name + "_open");
    }
}
