namespace Lantern.Game.Debug;

/// <summary>A module with a model and a view, as the oldest features are built. New features follow the shop.</summary>
public class DemoModule : ModuleBase
{
    public DemoModel? model;

    public override void addEvents()
    {
        Listen(DebugEvents.DEMO_MODEL_ADD, add);
        Listen(DebugEvents.DEMO_MODEL_REMOVE, remove);
    }

    private void add(object? payload)
    {
        model ??= new DemoModel();
        model.data = payload as DemoModelVo;
        model.update();
    }

    private void remove(object? _)
    {
        model?.dispose();
        model = null;
    }
}

/// <summary>What the demonstration shows.</summary>
public record DemoModelVo(string text);

/// <summary>Owns the demonstration's view and gives it its data.</summary>
public class DemoModel : ModelBase<DemoModelVo?>
{
    public readonly DemoView view = new();

    public override void update() => view.update(new DemoModelVo("MVC"));

    public override void dispose()
    {
        base.dispose();
        view.dispose();
    }
}

/// <summary>A text, and a button that closes it.</summary>
public class DemoView : ViewBase<DemoModelVo>
{
    public readonly Node view = Content.Make(nameof(DemoView), UIManager.Instance.UIRoot)!;

    public override void addEvents() =>
        view.Search("Button")!.Get<Button>()!.Clicks.Add(_ => DispatchMethod.dispatchEvent(DebugEvents.DEMO_MODEL_REMOVE));

    public override void update(DemoModelVo data)
    {
        base.update(data);
        view.Search("Label")!.Get<Label>()!.Text = data.text;
    }

    public override void dispose()
    {
        base.dispose();
        view.Destroy();
    }
}
