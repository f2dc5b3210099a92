namespace Lantern.Game.World;

// The floor: diamond tiles, kept in rows that lie half a tile apart. Scene units run right and down from the top left corner.
public partial class Scene
{
    private const int CellWidth = 60, CellHeight = 15;

    /// <summary>How many cells away from its computed cell a tile is looked for; every other row is shifted by half a tile.</summary>
    private const int SearchReach = 5;

    public int _tileWidth, _tileHeight, _row, _col;

    /// <summary>The tiles at the four corners of the floor.</summary>
    public int _ltTileX, _ltTileY, _rtTileX, _rtTileY, _lbTileX, _lbTileY, _rbTileX, _rbTileY;

    /// <summary>The status and the tile of each cell, row by row.</summary>
    public List<List<int>> mapStatus = [];
    public List<List<Vector2>> mapTiles = [];
    public byte[] _floor = [];

    public static float getDistance(Vector2 a, Vector2 b) => Vector2.Distance(a, b);

    /// <summary>Lays the floor from its codes, row after row, parted by commas.</summary>
    public void BuildFloor(string text)
    {
        var codes = text.Split(',', StringSplitOptions.TrimEntries);
        if (codes.Length < _row * _col) throw new FormatException($"The floor of map {_id} has {codes.Length} of {_row * _col} codes.");
        _floor = [.. codes.Take(_row * _col).Select(code => (byte)(code is "0" or "1" or "2" or "3" ? code[0] - '0' + 1 : 0))];
        mapStatus = [.. _floor.Select(status => (int)status).Chunk(_col).Select(row => row.ToList())];
        mapTiles = [];
        for (var row = 0; row < _row; row++)
        {
            var first = new Vector2(_ltTileX + row / 2, _ltTileY - (row + 1) / 2);
            mapTiles.Add([.. Enumerable.Range(0, _col).Select(column => first + new Vector2(column))]);
        }
    }

    /// <summary>The centre of a tile.</summary>
    public Vector3 tileToscenePoint3D(Vector2 tile)
    {
        var (across, down) = (2 * _tileHeight * (int)tile.X, _tileWidth * (int)tile.Y);
        var x = (across + down - (_tileHeight + 2 * _mapheight) - _tileWidth / 2) / 2;
        var y = (2 * _mapheight - _tileHeight + across - down + _tileWidth / 2) / 4;
        return new Vector3(x, y, 0);
    }

    public Vector2 scenePoint3DToTile(Vector3 point)
    {
        var (x, y) = ((int)point.X, (int)point.Y);
        return new Vector2(DivideUp(y + x / 2, _tileHeight), DivideUp(x + 2 * (_mapheight - y), _tileWidth));
    }

    public (int Row, int Column, Vector3 Point) getRowAndColByTile(Vector2 tile)
    {
        var point = tileToscenePoint3D(tile);
        return (Math.Max((int)point.Y, 0) / CellHeight, Math.Max((int)point.X + CellWidth / 2, 0) / CellWidth, point);
    }

    /// <summary>The status of a tile. The first row, the first column and all outside the floor are barriers.</summary>
    public int getTileStatus(Vector2 tile)
    {
        var (row, column, _) = getRowAndColByTile(tile);
        if (row >= mapTiles.Count) row--;
        if (column >= _col) column--;
        if (row < 1 || row >= mapTiles.Count || column < 1 || column >= _col) return GameConstant.BarrierPoint;
        if (mapTiles[row][column] == tile) return mapStatus[row][column];

        for (var nearRow = Math.Max(row - SearchReach, 0); nearRow < Math.Min(row + SearchReach, _row); nearRow++)
        {
            // Along a row both coordinates grow by one, so only one of its cells can hold the tile.
            var nearColumn = (int)(tile.X - mapTiles[nearRow][0].X);
            var isNear = nearColumn >= Math.Max(column - SearchReach, 0) && nearColumn < Math.Min(column + SearchReach, _col);
            if (isNear && mapTiles[nearRow][nearColumn] == tile) return mapStatus[nearRow][nearColumn];
        }
        return GameConstant.BarrierPoint;
    }

    public virtual bool IsBlocked(Vector2 tile) => getTileStatus(tile) == GameConstant.BarrierPoint;

    public Vector3 getBornPoint() => _bornTile == Vector2.Zero ? Vector3.Zero : tileToscenePoint3D(_bornTile);

    private static int DivideUp(int value, int by) => value / by + (value % by > 0 ? 1 : 0);
}
