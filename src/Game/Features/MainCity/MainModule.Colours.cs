namespace Lantern.Game.Features.MainCity;

// How far the home has been coloured in: 1 for a prop in colour, 0 for a grey one. It outlives the home's scene.
public partial class MainModule
{
    public static readonly Dictionary<Node, int> courtyardColorDic = [], roomColorDic = [], bookRoomColorDic = [];

    /// <summary>The rooms are made anew at each visit, so their states are also kept by the place of each prop in its list.</summary>
    public static readonly List<int> roomColorShowList = [], bookRoomColorShowList = [];

    /// <summary>The area is complete and its reward has been asked for.</summary>
    public static bool isLockCourtyardColorShow, isLockRoomColorShow, isLockBookRoomColorShow;

    private static void OnCleanColorShow(object? _)
    {
        courtyardColorDic.Clear();
        roomColorDic.Clear();
        bookRoomColorDic.Clear();
        roomColorShowList.Clear();
        bookRoomColorShowList.Clear();
        isLockCourtyardColorShow = isLockRoomColorShow = isLockBookRoomColorShow = false;
    }
}
