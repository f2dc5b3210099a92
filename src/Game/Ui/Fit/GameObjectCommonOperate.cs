namespace Lantern.Game.Ui;

/// <summary>Lets buttons and motions show or hide its node.</summary>
public class GameObjectCommonOperate : Component
{
    [Op] public void setHide() => Node.Shown = false;
    [Op] public void setVisible() => Node.Shown = true;
}
